<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="ru">
<context>
    <name>LTSpice</name>
    <message>
        <source>Open of LT-Spice-File</source>
        <translation>Открытие файла LT-Spice</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
</context>
<context>
    <name>QObject</name>
    <message>
        <source>The file has a format that can not be saved. Choose another name!</source>
        <translation>Этот формат нельзя сохранить. Выберите другое имя!</translation>
    </message>
    <message>
        <source>Arrays stay as they are: %1. Remove Cell Arrays makes single references of them.</source>
        <translation>Массивы остаются как есть: %1. «Разобрать массивы ячеек» превращает их в отдельные ссылки.</translation>
    </message>
    <message>
        <source>Size Layer: each cell by itself. Where placed cells touch or overlap, merge the layer first.</source>
        <translation>Изменить размер слоя: каждая ячейка отдельно. Если размещённые ячейки соприкасаются или перекрываются, сначала объедините слой.</translation>
    </message>
    <message>
        <source>Size Layer: cells placed with a scale got another distance there: %1</source>
        <translation>Изменить размер слоя: ячейки, размещённые с масштабом, получили там другое расстояние: %1</translation>
    </message>
    <message>
        <source>The file holds no cells.</source>
        <translation>В файле нет ячеек.</translation>
    </message>
    <message>
        <source>Fix %1 self-intersecting polygons</source>
        <translation>Исправлено самопересекающихся многоугольников: %1</translation>
    </message>
    <message>
        <source>%1 not needed points removed</source>
        <translation>Убрано лишних точек: %1</translation>
    </message>
    <message>
        <source>Save of OpenAccess symbol</source>
        <translation>Сохранение символа OpenAccess</translation>
    </message>
    <message>
        <source>Save of OpenAccess component</source>
        <translation>Сохранение компонента OpenAccess</translation>
    </message>
    <message>
        <source>Remove of OpenAccess component</source>
        <translation>Удаление компонента OpenAccess</translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist for cell</source>
        <translation>Загрузка нетлиста OpenAccess для ячейки</translation>
    </message>
    <message>
        <source>OpenAccess Library</source>
        <translation>Библиотека OpenAccess</translation>
    </message>
    <message>
        <source>Select Library</source>
        <translation>Выбор библиотеки</translation>
    </message>
    <message>
        <source>Register OpenAccess</source>
        <translation>Зарегистрировать OpenAccess</translation>
    </message>
    <message>
        <source>OpenAccess is not available!</source>
        <translation>OpenAccess недоступен!</translation>
    </message>
    <message>
        <source>The try to load the OpenAccess plugin results in this error:</source>
        <translation>Загрузка модуля OpenAccess дала ошибку:</translation>
    </message>
    <message>
        <source>Unable to load oa extension!

Error message:

</source>
        <translation>Не удаётся загрузить расширение OpenAccess!

Сообщение об ошибке:

</translation>
    </message>
    <message>
        <source>unknown error with oa plugIn</source>
        <translation>неизвестная ошибка модуля OpenAccess</translation>
    </message>
    <message>
        <source>Maskwerk OpenAccess</source>
        <translation>Maskwerk OpenAccess</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Box</source>
        <translation>Прямоугольник</translation>
    </message>
    <message>
        <source>Path</source>
        <translation>Дорожка</translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation>Многоугольник</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>Ячейка</translation>
    </message>
    <message>
        <source>Cellarray</source>
        <translation>Массив ячеек</translation>
    </message>
    <message>
        <source>Text</source>
        <translation>Текст</translation>
    </message>
    <message>
        <source>Copy</source>
        <translation>Копировать</translation>
    </message>
    <message>
        <source>Move</source>
        <translation>Переместить</translation>
    </message>
    <message>
        <source>Move Point</source>
        <translation>Переместить точку</translation>
    </message>
    <message>
        <source>Move By</source>
        <translation>Сдвинуть на</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Повернуть</translation>
    </message>
    <message>
        <source>Mirror</source>
        <translation>Отразить</translation>
    </message>
    <message>
        <source>Copy to Layer</source>
        <translation>Копировать на слой</translation>
    </message>
    <message>
        <source>Move to Layer</source>
        <translation>Переместить на слой</translation>
    </message>
    <message>
        <source>Merge</source>
        <translation>Объединить</translation>
    </message>
    <message>
        <source>Cut</source>
        <translation>Разрезать</translation>
    </message>
    <message>
        <source>Delete</source>
        <translation>Удалить</translation>
    </message>
    <message>
        <source>Properties</source>
        <translation>Свойства</translation>
    </message>
    <message>
        <source>New Razive</source>
        <translation>Новый Razive</translation>
    </message>
    <message>
        <source>Open Razive</source>
        <translation>Открыть Razive</translation>
    </message>
    <message>
        <source>Attach Razive</source>
        <translation>Присоединить Razive</translation>
    </message>
    <message>
        <source>Update Cells</source>
        <translation>Обновить ячейки</translation>
    </message>
    <message>
        <source>Save Razive</source>
        <translation>Сохранить Razive</translation>
    </message>
    <message>
        <source>Save Razive As</source>
        <translation>Сохранить Razive как</translation>
    </message>
    <message>
        <source>Screenshot</source>
        <translation>Снимок экрана</translation>
    </message>
    <message>
        <source>Print Razive</source>
        <translation>Печать Razive</translation>
    </message>
    <message>
        <source>Pselect</source>
        <translation>Выбор точек</translation>
    </message>
    <message>
        <source>Fselect</source>
        <translation>Выбор фигур</translation>
    </message>
    <message>
        <source>Cselect</source>
        <translation>Выбор ячеек</translation>
    </message>
    <message>
        <source>Pdeselect</source>
        <translation>Снять выбор точек</translation>
    </message>
    <message>
        <source>Fdeselect</source>
        <translation>Снять выбор фигур</translation>
    </message>
    <message>
        <source>Cdeselect</source>
        <translation>Снять выбор ячеек</translation>
    </message>
    <message>
        <source>Select All</source>
        <translation>Выбрать всё</translation>
    </message>
    <message>
        <source>Select Visible</source>
        <translation>Выбрать видимое</translation>
    </message>
    <message>
        <source>Deselect All</source>
        <translation>Снять выбор</translation>
    </message>
    <message>
        <source>Up</source>
        <translation>Вверх</translation>
    </message>
    <message>
        <source>Down</source>
        <translation>Вниз</translation>
    </message>
    <message>
        <source>Left</source>
        <translation>Влево</translation>
    </message>
    <message>
        <source>Right</source>
        <translation>Вправо</translation>
    </message>
    <message>
        <source>Zoom In</source>
        <translation>Приблизить</translation>
    </message>
    <message>
        <source>Zoom Out</source>
        <translation>Отдалить</translation>
    </message>
    <message>
        <source>Zoom Fit All</source>
        <translation>Показать всё</translation>
    </message>
    <message>
        <source>Zoom 1:1</source>
        <translation>Масштаб 1:1</translation>
    </message>
    <message>
        <source>Zoom Mouse</source>
        <translation>Масштаб мышью</translation>
    </message>
    <message>
        <source>Select Cell (list)</source>
        <translation>Выбрать ячейку (список)</translation>
    </message>
    <message>
        <source>Select Cell (graphical)</source>
        <translation>Выбрать ячейку (на чертеже)</translation>
    </message>
    <message>
        <source>Cellname</source>
        <translation>Имя ячейки</translation>
    </message>
    <message>
        <source>New Cell</source>
        <translation>Новая ячейка</translation>
    </message>
    <message>
        <source>Delete Cell</source>
        <translation>Удалить ячейку</translation>
    </message>
    <message>
        <source>Cell Flat</source>
        <translation>Развернуть ячейку</translation>
    </message>
    <message>
        <source>Cell Flat Multilevel</source>
        <translation>Развернуть все уровни</translation>
    </message>
    <message>
        <source>Group Simple</source>
        <translation>Простая группа</translation>
    </message>
    <message>
        <source>Undo</source>
        <translation>Отменить</translation>
    </message>
    <message>
        <source>Redo</source>
        <translation>Повторить</translation>
    </message>
    <message>
        <source>Set Grid</source>
        <translation>Настроить сетку</translation>
    </message>
    <message>
        <source>Grid Coarser</source>
        <translation>Сетка крупнее</translation>
    </message>
    <message>
        <source>Grid Finer</source>
        <translation>Сетка мельче</translation>
    </message>
    <message>
        <source>Grid Automatic</source>
        <translation>Автоматическая сетка</translation>
    </message>
    <message>
        <source>Show Grid</source>
        <translation>Показать сетку</translation>
    </message>
    <message>
        <source>Circle</source>
        <translation>Окружность</translation>
    </message>
    <message>
        <source>Sector</source>
        <translation>Сектор</translation>
    </message>
    <message>
        <source>Arc</source>
        <translation>Дуга</translation>
    </message>
    <message>
        <source>Spiral</source>
        <translation>Спираль</translation>
    </message>
    <message>
        <source>Remove Small Edges</source>
        <translation>Убрать короткие рёбра</translation>
    </message>
    <message>
        <source>Round Elements</source>
        <translation>Округлить элементы</translation>
    </message>
    <message>
        <source>Sizeadjust</source>
        <translation>Изменить размер</translation>
    </message>
    <message>
        <source>Scale</source>
        <translation>Масштабировать</translation>
    </message>
    <message>
        <source>Area</source>
        <translation>Площадь</translation>
    </message>
    <message>
        <source>Ruler</source>
        <translation>Линейка</translation>
    </message>
    <message>
        <source>Set Select to A</source>
        <translation>Выбор в A</translation>
    </message>
    <message>
        <source>Set Select to B</source>
        <translation>Выбор в B</translation>
    </message>
    <message>
        <source>A + B</source>
        <translation>A + B</translation>
    </message>
    <message>
        <source>A * B</source>
        <translation>A * B</translation>
    </message>
    <message>
        <source>A - B</source>
        <translation>A - B</translation>
    </message>
    <message>
        <source>B - A</source>
        <translation>B - A</translation>
    </message>
    <message>
        <source>A exor B</source>
        <translation>A искл. или B</translation>
    </message>
    <message>
        <source>Snap to Grid</source>
        <translation>Привязка к сетке</translation>
    </message>
    <message>
        <source>Snap to Point</source>
        <translation>Привязка к точке</translation>
    </message>
    <message>
        <source>Snap to Line</source>
        <translation>Привязка к линии</translation>
    </message>
    <message>
        <source>Snap to Middle of Line</source>
        <translation>Привязка к середине линии</translation>
    </message>
    <message>
        <source>Snap to Center</source>
        <translation>Привязка к центру</translation>
    </message>
    <message>
        <source>Snap to Intersection</source>
        <translation>Привязка к пересечению</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>Настройки</translation>
    </message>
    <message>
        <source>Bezier 2nd</source>
        <translation>Безье 2-го порядка</translation>
    </message>
    <message>
        <source>Bezier 3rd</source>
        <translation>Безье 3-го порядка</translation>
    </message>
    <message>
        <source>Polygon Arc</source>
        <translation>Дуга-многоугольник</translation>
    </message>
    <message>
        <source>Path Select</source>
        <translation>Выбрать дорожки</translation>
    </message>
    <message>
        <source>Path Deselect</source>
        <translation>Снять выбор дорожек</translation>
    </message>
    <message>
        <source>Polygon Select</source>
        <translation>Выбрать многоугольники</translation>
    </message>
    <message>
        <source>Polygon Deselect</source>
        <translation>Снять выбор многоугольников</translation>
    </message>
    <message>
        <source>Box Select</source>
        <translation>Выбрать прямоугольники</translation>
    </message>
    <message>
        <source>Box Deselect</source>
        <translation>Снять выбор прямоугольников</translation>
    </message>
    <message>
        <source>Text Select</source>
        <translation>Выбрать тексты</translation>
    </message>
    <message>
        <source>Text Deselect</source>
        <translation>Снять выбор текстов</translation>
    </message>
    <message>
        <source>Convert to Polygon</source>
        <translation>В многоугольник</translation>
    </message>
    <message>
        <source>Convert to Box</source>
        <translation>В прямоугольник</translation>
    </message>
    <message>
        <source>Select Active Layer</source>
        <translation>Выбрать активный слой</translation>
    </message>
    <message>
        <source>Deselect Active Layer</source>
        <translation>Снять выбор активного слоя</translation>
    </message>
    <message>
        <source>Set Error Layer</source>
        <translation>Слой ошибок</translation>
    </message>
    <message>
        <source>Show DRC-Report</source>
        <translation>Показать отчёт DRC</translation>
    </message>
    <message>
        <source>Minimum Distance</source>
        <translation>Минимальное расстояние</translation>
    </message>
    <message>
        <source>Minimum Distance Or Overlap</source>
        <translation>Минимальное расстояние или перекрытие</translation>
    </message>
    <message>
        <source>Inside</source>
        <translation>Внутри</translation>
    </message>
    <message>
        <source>Minimum Size</source>
        <translation>Минимальный размер</translation>
    </message>
    <message>
        <source>Minimum Overlap</source>
        <translation>Минимальное перекрытие</translation>
    </message>
    <message>
        <source>Overlapping Elements</source>
        <translation>Перекрывающиеся элементы</translation>
    </message>
    <message>
        <source>Minimum Element Distance</source>
        <translation>Минимальное расстояние элементов</translation>
    </message>
    <message>
        <source>no Element</source>
        <translation>нет элементов</translation>
    </message>
    <message>
        <source>no Path</source>
        <translation>нет дорожек</translation>
    </message>
    <message>
        <source>no Box</source>
        <translation>нет прямоугольников</translation>
    </message>
    <message>
        <source>no Text</source>
        <translation>нет текстов</translation>
    </message>
    <message>
        <source>no Polygon</source>
        <translation>нет многоугольников</translation>
    </message>
    <message>
        <source>no Circle</source>
        <translation>нет окружностей</translation>
    </message>
    <message>
        <source>only Circle</source>
        <translation>только окружности</translation>
    </message>
    <message>
        <source>Angle</source>
        <translation>Угол</translation>
    </message>
    <message>
        <source>Start Macro Recording</source>
        <translation>Начать запись макроса</translation>
    </message>
    <message>
        <source>Stop Macro Recording</source>
        <translation>Остановить запись макроса</translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation>Выполнить макрос</translation>
    </message>
    <message>
        <source>Update Macros</source>
        <translation>Обновить макросы</translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation>Создать макрос технологии</translation>
    </message>
    <message>
        <source>Generate View Macro</source>
        <translation>Создать макрос вида</translation>
    </message>
    <message>
        <source>Copy Current Cell</source>
        <translation>Копировать текущую ячейку</translation>
    </message>
    <message>
        <source>Extract Current Cell</source>
        <translation>Извлечь текущую ячейку</translation>
    </message>
    <message>
        <source>Extract Layer</source>
        <translation>Извлечь слой</translation>
    </message>
    <message>
        <source>Invert Selection</source>
        <translation>Обратить выбор</translation>
    </message>
    <message>
        <source>Convert to Circle</source>
        <translation>В окружность</translation>
    </message>
    <message>
        <source>Zoom Fit Selection</source>
        <translation>Показать выбранное</translation>
    </message>
    <message>
        <source>Move X</source>
        <translation>Переместить по X</translation>
    </message>
    <message>
        <source>Move Y</source>
        <translation>Переместить по Y</translation>
    </message>
    <message>
        <source>Circle / Ellipse</source>
        <translation>Окружность / эллипс</translation>
    </message>
    <message>
        <source>Circle Fit</source>
        <translation>Вписать окружность</translation>
    </message>
    <message>
        <source>Center in XY</source>
        <translation>Центрировать по XY</translation>
    </message>
    <message>
        <source>Center in X</source>
        <translation>Центрировать по X</translation>
    </message>
    <message>
        <source>Center in Y</source>
        <translation>Центрировать по Y</translation>
    </message>
    <message>
        <source>Align to Center</source>
        <translation>Выровнять по центру</translation>
    </message>
    <message>
        <source>Align to X-Center</source>
        <translation>Выровнять по центру X</translation>
    </message>
    <message>
        <source>Align to Y-Center</source>
        <translation>Выровнять по центру Y</translation>
    </message>
    <message>
        <source>Align to Value</source>
        <translation>Выровнять по значению</translation>
    </message>
    <message>
        <source>Align Left</source>
        <translation>Выровнять влево</translation>
    </message>
    <message>
        <source>Align Right</source>
        <translation>Выровнять вправо</translation>
    </message>
    <message>
        <source>Align Top</source>
        <translation>Выровнять вверх</translation>
    </message>
    <message>
        <source>Align Bottom</source>
        <translation>Выровнять вниз</translation>
    </message>
    <message>
        <source>Strip Unneeded</source>
        <translation>Убрать лишнее</translation>
    </message>
    <message>
        <source>Paste</source>
        <translation>Вставить</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Справка</translation>
    </message>
    <message>
        <source>About</source>
        <translation>О программе</translation>
    </message>
    <message>
        <source>What&apos;s this</source>
        <translation>Что это?</translation>
    </message>
    <message>
        <source>Quit</source>
        <translation>Выход</translation>
    </message>
    <message>
        <source>Length</source>
        <translation>Длина</translation>
    </message>
    <message>
        <source>Length Element</source>
        <translation>Длина элемента</translation>
    </message>
    <message>
        <source>Setup 3D</source>
        <translation>Настройка 3D</translation>
    </message>
    <message>
        <source>Render All</source>
        <translation>Показать всё в 3D</translation>
    </message>
    <message>
        <source>Render Select</source>
        <translation>Показать выбранное в 3D</translation>
    </message>
    <message>
        <source>Auto-Render</source>
        <translation>Автоматически в 3D</translation>
    </message>
    <message>
        <source>Off/Hide</source>
        <translation>Выключить/скрыть</translation>
    </message>
    <message>
        <source>Export 3D</source>
        <translation>Экспорт 3D</translation>
    </message>
    <message>
        <source>Next Razive</source>
        <translation>Следующий Razive</translation>
    </message>
    <message>
        <source>Group</source>
        <translation>Сгруппировать</translation>
    </message>
    <message>
        <source>Group Structure</source>
        <translation>Группировать структуры</translation>
    </message>
    <message>
        <source>Group Global</source>
        <translation>Группировать везде</translation>
    </message>
    <message>
        <source>Cell Up</source>
        <translation>Ячейка выше</translation>
    </message>
    <message>
        <source>Strip Identical Elements</source>
        <translation>Убрать одинаковые элементы</translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation>Загрузить нетлист</translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation>Сохранить нетлист</translation>
    </message>
    <message>
        <source>Add Library</source>
        <translation>Добавить библиотеку</translation>
    </message>
    <message>
        <source>Remove Library</source>
        <translation>Убрать библиотеку</translation>
    </message>
    <message>
        <source>Rebuild with Library</source>
        <translation>Перестроить с библиотекой</translation>
    </message>
    <message>
        <source>Remove Technology Layer</source>
        <translation>Убрать технологический слой</translation>
    </message>
    <message>
        <source>Add Technology Layer</source>
        <translation>Добавить технологический слой</translation>
    </message>
    <message>
        <source>Technology Layer Down</source>
        <translation>Технологический слой ниже</translation>
    </message>
    <message>
        <source>Technology Layer Up</source>
        <translation>Технологический слой выше</translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation>Показать соединения</translation>
    </message>
    <message>
        <source>Set Place Mode</source>
        <translation>Режим размещения</translation>
    </message>
    <message>
        <source>Set Route Mode</source>
        <translation>Режим трассировки</translation>
    </message>
    <message>
        <source>Set Node Mode</source>
        <translation>Режим узлов</translation>
    </message>
    <message>
        <source>Build Connections</source>
        <translation>Построить соединения</translation>
    </message>
    <message>
        <source>Save Extracted Netlist</source>
        <translation>Сохранить извлечённый нетлист</translation>
    </message>
    <message>
        <source>Razive versus Schematic</source>
        <translation>Razive и схема</translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation>Управление слоями</translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation>Сравнить ячейку</translation>
    </message>
    <message>
        <source>Convert to Mesh...</source>
        <translation>В сетку полос...</translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation>Срезать острые углы</translation>
    </message>
    <message>
        <source>Code 39</source>
        <translation>Code 39</translation>
    </message>
    <message>
        <source>Code 39 Mod 43</source>
        <translation>Code 39 Mod 43</translation>
    </message>
    <message>
        <source>Code 128</source>
        <translation>Code 128</translation>
    </message>
    <message>
        <source>Code 128 A</source>
        <translation>Code 128 A</translation>
    </message>
    <message>
        <source>Code 128 B</source>
        <translation>Code 128 B</translation>
    </message>
    <message>
        <source>Code 128 C</source>
        <translation>Code 128 C</translation>
    </message>
    <message>
        <source>Datamatrix</source>
        <translation>Datamatrix</translation>
    </message>
    <message>
        <source>Crop With Selection</source>
        <translation>Обрезать по выбору</translation>
    </message>
    <message>
        <source>Modify Corners</source>
        <translation>Изменить углы</translation>
    </message>
    <message>
        <source>Set Cell Origin</source>
        <translation>Начало ячейки</translation>
    </message>
    <message>
        <source>Closed Path to Polygon</source>
        <translation>Замкнутую дорожку в многоугольник</translation>
    </message>
    <message>
        <source>Insert Polygon Point</source>
        <translation>Вставить точку</translation>
    </message>
    <message>
        <source>Merge to Layer</source>
        <translation>Объединить на слой</translation>
    </message>
    <message>
        <source>Layer Combination</source>
        <translation>Сочетание слоёв</translation>
    </message>
    <message>
        <source>Element size</source>
        <translation>Размер элемента</translation>
    </message>
    <message>
        <source>Enclosure</source>
        <translation>Охват</translation>
    </message>
    <message>
        <source>Overlap Distance</source>
        <translation>Расстояние перекрытия</translation>
    </message>
    <message>
        <source>On Grid</source>
        <translation>По сетке</translation>
    </message>
    <message>
        <source>Save 3D Setup</source>
        <translation>Сохранить настройку 3D</translation>
    </message>
    <message>
        <source>Set active Layer to A</source>
        <translation>Активный слой в A</translation>
    </message>
    <message>
        <source>Set active Layer to B</source>
        <translation>Активный слой в B</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>Схема</translation>
    </message>
    <message>
        <source>Open Razive Window</source>
        <translation>Открыть окно Razive</translation>
    </message>
    <message>
        <source>Paint Details Auto</source>
        <translation>Подробность: автоматически</translation>
    </message>
    <message>
        <source>Paint Details All</source>
        <translation>Подробность: всё</translation>
    </message>
    <message>
        <source>Paint Details Level 1</source>
        <translation>Подробность: уровень 1</translation>
    </message>
    <message>
        <source>Paint Details Level 2</source>
        <translation>Подробность: уровень 2</translation>
    </message>
    <message>
        <source>Paint Details Level 3</source>
        <translation>Подробность: уровень 3</translation>
    </message>
    <message>
        <source>Goto XY</source>
        <translation>Перейти к XY</translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation>Копировать на</translation>
    </message>
    <message>
        <source>No Holes</source>
        <translation>Без отверстий</translation>
    </message>
    <message>
        <source>Minimum Notches</source>
        <translation>Минимальные выемки</translation>
    </message>
    <message>
        <source>Angle Check</source>
        <translation>Проверка углов</translation>
    </message>
    <message>
        <source>Dimension Check</source>
        <translation>Проверка размеров</translation>
    </message>
    <message>
        <source>Area Check</source>
        <translation>Проверка площади</translation>
    </message>
    <message>
        <source>Perimeter Check</source>
        <translation>Проверка периметра</translation>
    </message>
    <message>
        <source>Select/Edit</source>
        <translation>Выбор/правка</translation>
    </message>
    <message>
        <source>Pselect/Pdeselect</source>
        <translation>Выбор точек/снять</translation>
    </message>
    <message>
        <source>Fselect/Fdeselect</source>
        <translation>Выбор фигур/снять</translation>
    </message>
    <message>
        <source>Cselect/Cdeselect</source>
        <translation>Выбор ячеек/снять</translation>
    </message>
    <message>
        <source>Zoom In/Out</source>
        <translation>Приблизить/отдалить</translation>
    </message>
    <message>
        <source>Save/Save As...</source>
        <translation>Сохранить/сохранить как...</translation>
    </message>
    <message>
        <source>Open File/Import File</source>
        <translation>Открыть/импортировать файл</translation>
    </message>
    <message>
        <source>Select All/Select Visible/Deselect All</source>
        <translation>Выбрать всё/видимое/снять выбор</translation>
    </message>
    <message>
        <source>Open File/Import File/Update File</source>
        <translation>Открыть/импортировать/обновить</translation>
    </message>
    <message>
        <source>Grid Automatic/Plus/Minus</source>
        <translation>Сетка автоматически/крупнее/мельче</translation>
    </message>
    <message>
        <source>Select Cell (graphical)/Cell Up</source>
        <translation>Выбрать ячейку (на чертеже)/ячейка выше</translation>
    </message>
    <message>
        <source>Strip Empty Cells</source>
        <translation>Убрать пустые ячейки</translation>
    </message>
    <message>
        <source>Remove Cell Arrays</source>
        <translation>Разобрать массивы ячеек</translation>
    </message>
    <message>
        <source>Remove not Orthogonal References</source>
        <translation>Убрать неортогональные ссылки</translation>
    </message>
    <message>
        <source>Create/Register Library</source>
        <translation>Создать/зарегистрировать библиотеку</translation>
    </message>
    <message>
        <source>Set Working Library</source>
        <translation>Рабочая библиотека</translation>
    </message>
    <message>
        <source>Read Layer.Map</source>
        <translation>Прочитать Layer.Map</translation>
    </message>
    <message>
        <source>About OpenAccess</source>
        <translation>Об OpenAccess</translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist</source>
        <translation>Загрузить нетлист OpenAccess</translation>
    </message>
    <message>
        <source>Load OpenAccess View</source>
        <translation>Загрузить вид OpenAccess</translation>
    </message>
    <message>
        <source>Remove Scaled References</source>
        <translation>Убрать ссылки с масштабом</translation>
    </message>
    <message>
        <source>Show OpenAccess View Parameter</source>
        <translation>Параметры вида OpenAccess</translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation>Править макрос</translation>
    </message>
    <message>
        <source>Set Background Image</source>
        <translation>Задать фоновое изображение</translation>
    </message>
    <message>
        <source>Clear Background Image</source>
        <translation>Убрать фоновые изображения</translation>
    </message>
    <message>
        <source>Close Design</source>
        <translation>Закрыть проект</translation>
    </message>
    <message>
        <source>Select Cell By Name</source>
        <translation>Выбрать ячейку по имени</translation>
    </message>
    <message>
        <source>Clear Current Background Image</source>
        <translation>Убрать текущее фоновое изображение</translation>
    </message>
    <message>
        <source>Center Current Background Image</source>
        <translation>Центрировать текущее изображение</translation>
    </message>
    <message>
        <source>Place Background Image</source>
        <translation>Разместить фоновое изображение</translation>
    </message>
    <message>
        <source>Color Set</source>
        <translation>Набор цветов</translation>
    </message>
    <message>
        <source>Choose Color</source>
        <translation>Выбрать цвет</translation>
    </message>
    <message>
        <source>Preview Color</source>
        <translation>Просмотр цвета</translation>
    </message>
    <message>
        <source>Previous Cell</source>
        <translation>Предыдущая ячейка</translation>
    </message>
    <message>
        <source>Set Userunits</source>
        <translation>Единицы пользователя</translation>
    </message>
    <message>
        <source>Snap Shapes</source>
        <translation>Привязать фигуры</translation>
    </message>
    <message>
        <source>Bool on Layer</source>
        <translation>Логика на слое</translation>
    </message>
    <message>
        <source>Display Text</source>
        <translation>Показывать тексты</translation>
    </message>
    <message>
        <source>Display Cells</source>
        <translation>Показывать ячейки</translation>
    </message>
    <message>
        <source>Show All Background Images</source>
        <translation>Показать все фоновые изображения</translation>
    </message>
    <message>
        <source>Show Background Images in Cell</source>
        <translation>Показать изображения в ячейке</translation>
    </message>
    <message>
        <source>Hide all Background Images</source>
        <translation>Скрыть все фоновые изображения</translation>
    </message>
    <message>
        <source>Show Background Image</source>
        <translation>Показать фоновое изображение</translation>
    </message>
    <message>
        <source>Show Background Image in Cell</source>
        <translation>Показать изображение в ячейке</translation>
    </message>
    <message>
        <source>Hide Background Image</source>
        <translation>Скрыть фоновое изображение</translation>
    </message>
    <message>
        <source>Auto Placement of Background Image</source>
        <translation>Автоматически разместить изображение</translation>
    </message>
    <message>
        <source>Move Edge</source>
        <translation>Переместить ребро</translation>
    </message>
    <message>
        <source>Background Image to Front</source>
        <translation>Изображение на передний план</translation>
    </message>
    <message>
        <source>Flat Dialog</source>
        <translation>Развернуть с параметрами</translation>
    </message>
    <message>
        <source>Group Dialog</source>
        <translation>Сгруппировать с параметрами</translation>
    </message>
    <message>
        <source>Cross Section</source>
        <translation>Сечение</translation>
    </message>
    <message>
        <source>Electrical Extraction</source>
        <translation>Электрическая экстракция</translation>
    </message>
    <message>
        <source>Toggle Violation View</source>
        <translation>Показ нарушений</translation>
    </message>
    <message>
        <source>Clear Violation List</source>
        <translation>Очистить список нарушений</translation>
    </message>
    <message>
        <source>Load Violation List</source>
        <translation>Загрузить список нарушений</translation>
    </message>
    <message>
        <source>Save Violation List</source>
        <translation>Сохранить список нарушений</translation>
    </message>
    <message>
        <source>Set DRC Region</source>
        <translation>Область DRC</translation>
    </message>
    <message>
        <source>DRC Setup</source>
        <translation>Настройка DRC</translation>
    </message>
    <message>
        <source>Convert to Path</source>
        <translation>В дорожку</translation>
    </message>
    <message>
        <source>Density Check</source>
        <translation>Проверка плотности</translation>
    </message>
    <message>
        <source>Remove Overlap</source>
        <translation>Убрать перекрытия</translation>
    </message>
    <message>
        <source>Self-Intersection</source>
        <translation>Самопересечение</translation>
    </message>
    <message>
        <source>Convert to Lines</source>
        <translation>В линии</translation>
    </message>
    <message>
        <source>Separate Layer</source>
        <translation>Отделить слой</translation>
    </message>
    <message>
        <source>no Zero Width</source>
        <translation>без нулевой ширины</translation>
    </message>
    <message>
        <source>Library Manager</source>
        <translation>Управление библиотеками</translation>
    </message>
    <message>
        <source>Display Surround</source>
        <translation>Показывать окружение</translation>
    </message>
    <message>
        <source>Move Cell Up</source>
        <translation>Сдвинуть ячейку вверх</translation>
    </message>
    <message>
        <source>Move Cell Down</source>
        <translation>Сдвинуть ячейку вниз</translation>
    </message>
    <message>
        <source>Move Cell Left</source>
        <translation>Сдвинуть ячейку влево</translation>
    </message>
    <message>
        <source>Move Cell Right</source>
        <translation>Сдвинуть ячейку вправо</translation>
    </message>
    <message>
        <source>Render View</source>
        <translation>Показать вид в 3D</translation>
    </message>
    <message>
        <source>A + B with delete A,B</source>
        <translation>A + B с удалением A, B</translation>
    </message>
    <message>
        <source>A * B with delete A,B</source>
        <translation>A * B с удалением A, B</translation>
    </message>
    <message>
        <source>A - B with delete A</source>
        <translation>A - B с удалением A</translation>
    </message>
    <message>
        <source>B - A with delete B</source>
        <translation>B - A с удалением B</translation>
    </message>
    <message>
        <source>A exor B with delete A,B</source>
        <translation>A искл. или B с удалением A, B</translation>
    </message>
    <message>
        <source>A - B with delete A,B</source>
        <translation>A - B с удалением A, B</translation>
    </message>
    <message>
        <source>B - A with delete A,B</source>
        <translation>B - A с удалением A, B</translation>
    </message>
    <message>
        <source>Punch With Selection</source>
        <translation>Вырубить по выбору</translation>
    </message>
    <message>
        <source>QR-Code</source>
        <translation>QR-код</translation>
    </message>
    <message>
        <source>Delete Layer</source>
        <translation>Удалить слой</translation>
    </message>
    <message>
        <source>Delete Text</source>
        <translation>Удалить тексты</translation>
    </message>
    <message>
        <source>Map Layer</source>
        <translation>Переназначить слои</translation>
    </message>
    <message>
        <source>Show Statistic</source>
        <translation>Показать статистику</translation>
    </message>
    <message>
        <source>Select Layer</source>
        <translation>Выбрать слой</translation>
    </message>
    <message>
        <source>Deselect Layer</source>
        <translation>Снять выбор слоя</translation>
    </message>
    <message>
        <source>Fracture</source>
        <translation>Разбить</translation>
    </message>
    <message>
        <source>Clear DRC</source>
        <translation>Очистить DRC</translation>
    </message>
    <message>
        <source>Width Dependent Distance</source>
        <translation>Расстояние по ширине</translation>
    </message>
    <message>
        <source>Feature Request</source>
        <translation>Предложить функцию</translation>
    </message>
    <message>
        <source>Edit Technology Layer</source>
        <translation>Править технологический слой</translation>
    </message>
    <message>
        <source>Edit Netlist</source>
        <translation>Править нетлист</translation>
    </message>
    <message>
        <source>Razive versus Loaded Netlist</source>
        <translation>Razive и загруженный нетлист</translation>
    </message>
    <message>
        <source>Extract Component</source>
        <translation>Извлечь компонент</translation>
    </message>
    <message>
        <source>Extract Component (manual)</source>
        <translation>Извлечь компонент (вручную)</translation>
    </message>
    <message>
        <source>Delete extracted Devices</source>
        <translation>Удалить извлечённые приборы</translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation>Статистика выбора</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>Найти образец</translation>
    </message>
    <message>
        <source>Delete Zero Width Path</source>
        <translation>Удалить дорожки нулевой ширины</translation>
    </message>
    <message>
        <source>Notewerk</source>
        <translation>Notewerk</translation>
    </message>
    <message>
        <source>Remove No DRC Violations</source>
        <translation>Убрать нарушения вне DRC</translation>
    </message>
    <message>
        <source>Size Layer</source>
        <translation>Изменить размер слоя</translation>
    </message>
    <message>
        <source>Paint Details Level 4</source>
        <translation>Подробность: уровень 4</translation>
    </message>
    <message>
        <source>Paint Details Level 5</source>
        <translation>Подробность: уровень 5</translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation>Автоматическое размещение</translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation>Автоматическая трассировка</translation>
    </message>
    <message>
        <source>Micro-QR-Code</source>
        <translation>Микро-QR-код</translation>
    </message>
    <message>
        <source>Layer Density</source>
        <translation>Плотность слоя</translation>
    </message>
    <message>
        <source>only Rectangle</source>
        <translation>только прямоугольники</translation>
    </message>
    <message>
        <source>Insert Slots...</source>
        <translation>Вставить щели...</translation>
    </message>
    <message>
        <source>Separate Holes...</source>
        <translation>Отделить отверстия...</translation>
    </message>
    <message>
        <source>Density Fill...</source>
        <translation>Заполнить до плотности...</translation>
    </message>
    <message>
        <source>Select Labeled Shapes...</source>
        <translation>Выбрать подписанные фигуры...</translation>
    </message>
    <message>
        <source>Set Active Layer</source>
        <translation>Активный слой</translation>
    </message>
    <message>
        <source>Layer Visibility toggle</source>
        <translation>Переключить видимость слоя</translation>
    </message>
    <message>
        <source>Hide Other Layer</source>
        <translation>Скрыть другие слои</translation>
    </message>
    <message>
        <source>Show All Layer</source>
        <translation>Показать все слои</translation>
    </message>
    <message>
        <source>Hide Unused Layers</source>
        <translation>Скрыть неиспользуемые слои</translation>
    </message>
    <message>
        <source>Disable Unused Layers</source>
        <translation>Отключить неиспользуемые слои</translation>
    </message>
    <message>
        <source>Enable All Layers</source>
        <translation>Включить все слои</translation>
    </message>
    <message>
        <source>Hide Current Unused Layers</source>
        <translation>Скрыть слои, которых нет в ячейке</translation>
    </message>
    <message>
        <source>Disable All Layers</source>
        <translation>Отключить все слои</translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation>Импорт настроек слоёв</translation>
    </message>
    <message>
        <source>Bus</source>
        <translation>Шина</translation>
    </message>
    <message>
        <source>Wire</source>
        <translation>Провод</translation>
    </message>
    <message>
        <source>Label Node</source>
        <translation>Назвать узел</translation>
    </message>
    <message>
        <source>Port</source>
        <translation>Порт</translation>
    </message>
    <message>
        <source>Bus Port</source>
        <translation>Порт шины</translation>
    </message>
    <message>
        <source>Line</source>
        <translation>Линия</translation>
    </message>
    <message>
        <source>Rectangle</source>
        <translation>Прямоугольник</translation>
    </message>
    <message>
        <source>New Sheet</source>
        <translation>Новый лист</translation>
    </message>
    <message>
        <source>Set Sheet Name</source>
        <translation>Имя листа</translation>
    </message>
    <message>
        <source>Delete Sheet</source>
        <translation>Удалить лист</translation>
    </message>
    <message>
        <source>New Component</source>
        <translation>Новый компонент</translation>
    </message>
    <message>
        <source>Edit Component</source>
        <translation>Править компонент</translation>
    </message>
    <message>
        <source>Select Component</source>
        <translation>Выбрать компонент</translation>
    </message>
    <message>
        <source>Ground</source>
        <translation>Земля</translation>
    </message>
    <message>
        <source>Set Color</source>
        <translation>Задать цвет</translation>
    </message>
    <message>
        <source>Edit Item</source>
        <translation>Править объект</translation>
    </message>
    <message>
        <source>Copy to Razive</source>
        <translation>Копировать в Razive</translation>
    </message>
    <message>
        <source>Use as Component</source>
        <translation>Использовать как компонент</translation>
    </message>
    <message>
        <source>Add Component Library</source>
        <translation>Добавить библиотеку компонентов</translation>
    </message>
    <message>
        <source>Component Info</source>
        <translation>О компоненте</translation>
    </message>
    <message>
        <source>Execute</source>
        <translation>Выполнить</translation>
    </message>
    <message>
        <source>Close</source>
        <translation>Закрыть</translation>
    </message>
    <message>
        <source>Save All</source>
        <translation>Сохранить всё</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>Найти</translation>
    </message>
    <message>
        <source>Search Next</source>
        <translation>Найти далее</translation>
    </message>
    <message>
        <source>Replace</source>
        <translation>Заменить</translation>
    </message>
    <message>
        <source>Close Tool</source>
        <translation>Закрыть инструмент</translation>
    </message>
    <message>
        <source>noname</source>
        <translation>без имени</translation>
    </message>
    <message>
        <source>Open...</source>
        <translation>Открыть...</translation>
    </message>
    <message>
        <source>Attach...</source>
        <translation>Присоединить...</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>Сохранить</translation>
    </message>
    <message>
        <source>Print...</source>
        <translation>Печать...</translation>
    </message>
    <message>
        <source>Point select</source>
        <translation>Выбор точек</translation>
    </message>
    <message>
        <source>Form select</source>
        <translation>Выбор фигур</translation>
    </message>
    <message>
        <source>Cell select</source>
        <translation>Выбор ячеек</translation>
    </message>
    <message>
        <source>Point deselect</source>
        <translation>Снять выбор точек</translation>
    </message>
    <message>
        <source>Form deselect</source>
        <translation>Снять выбор фигур</translation>
    </message>
    <message>
        <source>Cell deselect</source>
        <translation>Снять выбор ячеек</translation>
    </message>
    <message>
        <source>Save As...</source>
        <translation>Сохранить как...</translation>
    </message>
    <message>
        <source>Reset Layers</source>
        <translation>Сбросить слои</translation>
    </message>
    <message>
        <source>Select Cell...</source>
        <translation>Выбрать ячейку...</translation>
    </message>
    <message>
        <source>Fine Routing</source>
        <translation>Точная трассировка</translation>
    </message>
    <message>
        <source>Layer Sort by Number</source>
        <translation>Слои по номеру</translation>
    </message>
    <message>
        <source>Layer Sort by Name</source>
        <translation>Слои по имени</translation>
    </message>
    <message>
        <source>Layer Sort by 3D Level</source>
        <translation>Слои по высоте 3D</translation>
    </message>
    <message>
        <source>Layers as Block</source>
        <translation>Слои блоком</translation>
    </message>
    <message>
        <source>Layers as List</source>
        <translation>Слои списком</translation>
    </message>
    <message>
        <source>Open Razive...</source>
        <translation>Открыть Razive...</translation>
    </message>
    <message>
        <source>Flat...</source>
        <translation>Развернуть...</translation>
    </message>
    <message>
        <source>Group...</source>
        <translation>Сгруппировать...</translation>
    </message>
    <message>
        <source>Attributes</source>
        <translation>Атрибуты</translation>
    </message>
    <message>
        <source>More Options</source>
        <translation>Дополнительно</translation>
    </message>
    <message>
        <source>R extraction choose shape</source>
        <translation>Экстракция R: выбрать фигуру</translation>
    </message>
    <message>
        <source>R extraction set port</source>
        <translation>Экстракция R: выбрать порт</translation>
    </message>
    <message>
        <source>C extraction add conductor</source>
        <translation>Экстракция C: добавить проводник</translation>
    </message>
    <message>
        <source>C extraction add ground</source>
        <translation>Экстракция C: добавить землю</translation>
    </message>
    <message>
        <source>C extraction clear all</source>
        <translation>Экстракция C: очистить всё</translation>
    </message>
    <message>
        <source>Import Component</source>
        <translation>Импорт компонента</translation>
    </message>
    <message>
        <source>Save of OpenAccess schematic</source>
        <translation>Сохранение схемы OpenAccess</translation>
    </message>
    <message>
        <source>Open of OpenAccess schematic</source>
        <translation>Открытие схемы OpenAccess</translation>
    </message>
    <message>
        <source>The units of the design have to be greater than 0.</source>
        <translation>Единицы проекта должны быть больше 0.</translation>
    </message>
    <message>
        <source>not readable</source>
        <translation>не читается</translation>
    </message>
    <message>
        <source>No layers were found: nothing has changed.</source>
        <translation>Слои не найдены: ничего не изменилось.</translation>
    </message>
    <message>
        <source>A merge has left both versions in the file, from line %1 on. Keep one of them in a text editor.</source>
        <translation>После слияния в файле, начиная со строки %1, остались обе версии. Оставьте только одну из них с помощью текстового редактора.</translation>
    </message>
</context>
<context>
    <name>Translator</name>
    <message>
        <source>Translation sources</source>
        <translation>Исходные тексты перевода</translation>
    </message>
    <message>
        <source>Compiled translations</source>
        <translation>Готовые переводы</translation>
    </message>
    <message>
        <source>Cannot open stdin!? (%1)</source>
        <translation>Не удаётся открыть stdin!? (%1)</translation>
    </message>
    <message>
        <source>Cannot open %1: %2</source>
        <translation>Не удаётся открыть %1: %2</translation>
    </message>
    <message>
        <source>Unknown format %1 for file %2</source>
        <translation>Неизвестный формат %1 файла %2</translation>
    </message>
    <message>
        <source>No loader for format %1 found</source>
        <translation>Формат %1 прочитать нельзя</translation>
    </message>
    <message>
        <source>Cannot save %1 files</source>
        <translation>Файлы %1 сохранить нельзя</translation>
    </message>
    <message>
        <source>Cannot open stdout!? (%1)</source>
        <translation>Не удаётся открыть stdout!? (%1)</translation>
    </message>
    <message>
        <source>Cannot create %1: %2</source>
        <translation>Не удаётся создать %1: %2</translation>
    </message>
    <message>
        <source>No .qm saver available.</source>
        <translation>Файлы .qm сохранить нельзя.</translation>
    </message>
    <message>
        <source>Not a translation source</source>
        <translation>Не исходный текст перевода</translation>
    </message>
    <message>
        <source>Line %1: %2</source>
        <translation>Строка %1: %2</translation>
    </message>
</context>
<context>
    <name>aPlacerDialog</name>
    <message>
        <source>Automatic Placer</source>
        <translation>Автоматическое размещение</translation>
    </message>
    <message>
        <source>digital</source>
        <translation>цифровые</translation>
    </message>
    <message>
        <source>place digital cells</source>
        <translation>разместить цифровые ячейки</translation>
    </message>
    <message>
        <source>step and repeat layer:</source>
        <translation>слой шага повторения:</translation>
    </message>
    <message>
        <source>analog</source>
        <translation>аналоговые</translation>
    </message>
    <message>
        <source>place analog cells</source>
        <translation>разместить аналоговые ячейки</translation>
    </message>
    <message>
        <source>cell distance:</source>
        <translation>расстояние ячеек:</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>ap</name>
    <message>
        <source>Invalid Header</source>
        <translation>Недопустимый заголовок</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>Неизвестная запись</translation>
    </message>
    <message>
        <source>Open of AP-File</source>
        <translation>Открытие файла AP</translation>
    </message>
    <message>
        <source>Import of AP-File</source>
        <translation>Импорт файла AP</translation>
    </message>
    <message>
        <source>Update with AP-File</source>
        <translation>Обновление из файла AP</translation>
    </message>
    <message>
        <source>AP-File is not converted to the real layout. See documentation for details.</source>
        <translation>Файл AP не преобразуется в настоящую топологию. Подробности в документации.</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Save of AP-File</source>
        <translation>Сохранение файла AP</translation>
    </message>
    <message>
        <source>AP file format can not be saved. Choose an other format!</source>
        <translation>Формат AP нельзя сохранить. Выберите другой формат!</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Файл повреждён.</translation>
    </message>
</context>
<context>
    <name>arcFields</name>
    <message>
        <source>center</source>
        <translation>центр</translation>
    </message>
    <message>
        <source>radius</source>
        <translation>радиус</translation>
    </message>
    <message>
        <source>angles</source>
        <translation>углы</translation>
    </message>
    <message>
        <source>start</source>
        <translation>начало</translation>
    </message>
    <message>
        <source>end</source>
        <translation>конец</translation>
    </message>
    <message>
        <source>number of points</source>
        <translation>число точек</translation>
    </message>
</context>
<context>
    <name>backgroundDock</name>
    <message>
        <source>Background</source>
        <translation>Фон</translation>
    </message>
</context>
<context>
    <name>backgroundModule</name>
    <message>
        <source>Save of Background Images</source>
        <translation>Сохранение фоновых изображений</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>Файл %1 записать нельзя.</translation>
    </message>
    <message>
        <source>scale x +</source>
        <translation>масштаб x +</translation>
    </message>
    <message>
        <source>scale x -</source>
        <translation>масштаб x -</translation>
    </message>
    <message>
        <source>scale y +</source>
        <translation>масштаб y +</translation>
    </message>
    <message>
        <source>scale y -</source>
        <translation>масштаб y -</translation>
    </message>
    <message>
        <source>lock x/y ratio</source>
        <translation>сохранять отношение x/y</translation>
    </message>
    <message>
        <source>rotate ccw</source>
        <translation>повернуть влево</translation>
    </message>
    <message>
        <source>rotate cw</source>
        <translation>повернуть вправо</translation>
    </message>
    <message>
        <source>shear, move left bottom</source>
        <translation>скос, низ влево</translation>
    </message>
    <message>
        <source>shear, move right bottom</source>
        <translation>скос, низ вправо</translation>
    </message>
    <message>
        <source>shear, upper right side</source>
        <translation>скос, правый край вверх</translation>
    </message>
    <message>
        <source>shear, lower right side</source>
        <translation>скос, правый край вниз</translation>
    </message>
    <message>
        <source>reset shear</source>
        <translation>сбросить скос</translation>
    </message>
    <message>
        <source>set shape color via color dialog</source>
        <translation>выбрать цвет фигур</translation>
    </message>
    <message>
        <source>choose shape color from image</source>
        <translation>взять цвет фигур с изображения</translation>
    </message>
    <message>
        <source>preview selected color</source>
        <translation>просмотр выбранного цвета</translation>
    </message>
    <message>
        <source>set background color via color dialog</source>
        <translation>выбрать цвет фона</translation>
    </message>
    <message>
        <source>choose background color from image</source>
        <translation>взять цвет фона с изображения</translation>
    </message>
    <message>
        <source>preview background color</source>
        <translation>просмотр цвета фона</translation>
    </message>
    <message>
        <source>Select Image</source>
        <translation>Выбор изображения</translation>
    </message>
    <message>
        <source>anchor to center</source>
        <translation>якорь в центр</translation>
    </message>
    <message>
        <source>anchor to top left</source>
        <translation>якорь вверху слева</translation>
    </message>
    <message>
        <source>vectorize pixel mode</source>
        <translation>векторизация по пикселям</translation>
    </message>
    <message>
        <source>vectorize threshold mode</source>
        <translation>векторизация по порогу</translation>
    </message>
    <message>
        <source>pixel graphics</source>
        <translation>растровые изображения</translation>
    </message>
    <message>
        <source>plug ins</source>
        <translation>модули</translation>
    </message>
    <message>
        <source>all files</source>
        <translation>все файлы</translation>
    </message>
    <message>
        <source>choose background image</source>
        <translation>выбрать фоновое изображение</translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation>Прервано.</translation>
    </message>
    <message>
        <source>%1 can not be loaded.</source>
        <translation>%1 загрузить нельзя.</translation>
    </message>
    <message>
        <source>No shapes found. Check the colors and the areas to ignore.</source>
        <translation>Фигуры не найдены. Проверьте цвета и игнорируемые области.</translation>
    </message>
</context>
<context>
    <name>backgroundWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Форма</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>Настройки</translation>
    </message>
    <message>
        <source>display mode</source>
        <translation>режим показа</translation>
    </message>
    <message>
        <source>mix images and shapes</source>
        <translation>смешивать изображения и фигуры</translation>
    </message>
    <message>
        <source>images in background</source>
        <translation>изображения на заднем плане</translation>
    </message>
    <message>
        <source>images in front of shapes</source>
        <translation>изображения перед фигурами</translation>
    </message>
    <message>
        <source>all images</source>
        <translation>все изображения</translation>
    </message>
    <message>
        <source>image</source>
        <translation>изображение</translation>
    </message>
    <message>
        <source>position</source>
        <translation>положение</translation>
    </message>
    <message>
        <source>anchor</source>
        <translation>якорь</translation>
    </message>
    <message>
        <source>center</source>
        <translation>центр</translation>
    </message>
    <message>
        <source>top left</source>
        <translation>вверху слева</translation>
    </message>
    <message>
        <source>Xanchor</source>
        <translation>Якорь X</translation>
    </message>
    <message>
        <source>Yanchor</source>
        <translation>Якорь Y</translation>
    </message>
    <message>
        <source>scale</source>
        <translation>масштаб</translation>
    </message>
    <message>
        <source>(userunits/pixel)</source>
        <translation>(единицы/пиксель)</translation>
    </message>
    <message>
        <source>rotation</source>
        <translation>поворот</translation>
    </message>
    <message>
        <source>shear</source>
        <translation>скос</translation>
    </message>
    <message>
        <source>Vectorize</source>
        <translation>Векторизация</translation>
    </message>
    <message>
        <source>Pixel</source>
        <translation>Пиксель</translation>
    </message>
    <message>
        <source>shape color</source>
        <translation>цвет фигур</translation>
    </message>
    <message>
        <source>range:</source>
        <translation>диапазон:</translation>
    </message>
    <message>
        <source>ignore</source>
        <translation>пропускать</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>пикс.</translation>
    </message>
    <message>
        <source>Threshold</source>
        <translation>Порог</translation>
    </message>
    <message>
        <source>background color</source>
        <translation>цвет фона</translation>
    </message>
    <message>
        <source>threshold</source>
        <translation>порог</translation>
    </message>
    <message>
        <source>rising</source>
        <translation>рост</translation>
    </message>
    <message>
        <source>faling</source>
        <translation>спад</translation>
    </message>
</context>
<context>
    <name>barcodeMode</name>
    <message>
        <source>Cannot read barcode!</source>
        <translation>Штрихкод не читается!</translation>
    </message>
    <message>
        <source>Barcode Reader</source>
        <translation>Чтение штрихкода</translation>
    </message>
    <message>
        <source>Content of the Barcode:</source>
        <translation>Содержимое штрихкода:</translation>
    </message>
</context>
<context>
    <name>barcodeModule</name>
    <message>
        <source>%1 can not hold this text!</source>
        <translation>%1 не может вместить этот текст!</translation>
    </message>
    <message>
        <source>The area is too small for this barcode!</source>
        <translation>Область слишком мала для этого штрихкода!</translation>
    </message>
</context>
<context>
    <name>boardLayers</name>
    <message>
        <source>Disabled layer is not saved</source>
        <translation>Отключённый слой не сохраняется</translation>
    </message>
</context>
<context>
    <name>boolOnLayerDialog</name>
    <message>
        <source>Bool on Layer</source>
        <translation>Логика на слое</translation>
    </message>
    <message>
        <source>layer set A</source>
        <translation>слои A</translation>
    </message>
    <message>
        <source>layer set B</source>
        <translation>слои B</translation>
    </message>
    <message>
        <source>boolean operation</source>
        <translation>логическая операция</translation>
    </message>
    <message>
        <source>A+B</source>
        <translation>A+B</translation>
    </message>
    <message>
        <source>A*B</source>
        <translation>A*B</translation>
    </message>
    <message>
        <source>A-B</source>
        <translation>A-B</translation>
    </message>
    <message>
        <source>B-A</source>
        <translation>B-A</translation>
    </message>
    <message>
        <source>AxorB</source>
        <translation>AxorB</translation>
    </message>
    <message>
        <source>A merge</source>
        <translation>A объединить</translation>
    </message>
    <message>
        <source>A invert</source>
        <translation>A обратить</translation>
    </message>
    <message>
        <source>A xor</source>
        <translation>A xor</translation>
    </message>
    <message>
        <source>result layer</source>
        <translation>слой результата</translation>
    </message>
    <message>
        <source>delete layer before</source>
        <translation>сначала очистить слой</translation>
    </message>
    <message>
        <source>frames</source>
        <translation>рамки</translation>
    </message>
    <message>
        <source>auto</source>
        <translation>авто</translation>
    </message>
    <message>
        <source>border:</source>
        <translation>граница:</translation>
    </message>
    <message>
        <source>no merge</source>
        <translation>не объединять</translation>
    </message>
    <message>
        <source>merge small
shapes</source>
        <translation>объединять
мелкие фигуры</translation>
    </message>
    <message>
        <source>merge all</source>
        <translation>объединять всё</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>booleanHandler</name>
    <message>
        <source>Boolean: complete. The result lies above the shapes that layer %1 had before.</source>
        <translation>Булева операция: завершена. Результат лежит поверх фигур, которые уже были на слое %1.</translation>
    </message>
    <message>
        <source>The recording begins anew with the groups A and B: please set them again.</source>
        <translation>Запись начинается заново с групп A и B: задайте их снова.</translation>
    </message>
    <message>
        <source>Another cell has been opened meanwhile. Please set the groups A and B again.</source>
        <translation>Тем временем была открыта другая ячейка. Задайте группы A и B снова.</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Ошибка: идёт операция. Подождите!</translation>
    </message>
    <message>
        <source>boolean operation: no shape set</source>
        <translation>логическая операция: фигуры не заданы</translation>
    </message>
    <message>
        <source>boolean operation failed: the shapes stay as they are</source>
        <translation>логическая операция не удалась: фигуры не изменены</translation>
    </message>
    <message>
        <source>Merge selected shapes to layer:</source>
        <translation>Объединить выбранные фигуры на слое:</translation>
    </message>
    <message>
        <source>&quot;%1&quot; is no operation: the result is A+B. There are %2</source>
        <translation>«%1» — не операция: результат A+B. Есть %2</translation>
    </message>
</context>
<context>
    <name>booleanThreadManager</name>
    <message>
        <source>Boolean: failed, a part of the result is missing</source>
        <translation>Логика: ошибка, часть результата отсутствует</translation>
    </message>
    <message>
        <source>Boolean: failed, the memory is full</source>
        <translation>Логика: ошибка, память заполнена</translation>
    </message>
</context>
<context>
    <name>boxEdges</name>
    <message>
        <source>top</source>
        <translation>верх</translation>
    </message>
    <message>
        <source>left</source>
        <translation>лево</translation>
    </message>
    <message>
        <source>width</source>
        <translation>ширина</translation>
    </message>
    <message>
        <source>height</source>
        <translation>высота</translation>
    </message>
    <message>
        <source>right</source>
        <translation>право</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>низ</translation>
    </message>
</context>
<context>
    <name>boxpropertiesdialog</name>
    <message>
        <source>Box Properties</source>
        <translation>Свойства прямоугольника</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>тип данных</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>координаты</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>brd</name>
    <message>
        <source>Unknown main entry</source>
        <translation>Неизвестная основная запись</translation>
    </message>
    <message>
        <source>%1 (line %2)</source>
        <translation>%1 (строка %2)</translation>
    </message>
    <message>
        <source>unknown/unsupported element</source>
        <translation>неизвестный/неподдерживаемый элемент</translation>
    </message>
    <message>
        <source>Unknown package</source>
        <translation>Неизвестный корпус</translation>
    </message>
    <message>
        <source>Open of File</source>
        <translation>Открытие файла</translation>
    </message>
    <message>
        <source>Import of File</source>
        <translation>Импорт файла</translation>
    </message>
    <message>
        <source>Update with File</source>
        <translation>Обновление из файла</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>What takes copper away is left out.</source>
        <translation>Вырезы в меди опущены.</translation>
    </message>
    <message>
        <source>A pour is drawn without gaps around other nets.</source>
        <translation>Полигон меди рисуется без зазоров до других цепей.</translation>
    </message>
</context>
<context>
    <name>cell</name>
    <message>
        <source>Flatten</source>
        <translation>Развернуть</translation>
    </message>
</context>
<context>
    <name>cellSelectDialog</name>
    <message>
        <source>Select Cell</source>
        <translation>Выбор ячейки</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>cellrefarraypropertiesdialog</name>
    <message>
        <source>Cellrefarray Properties</source>
        <translation>Свойства массива ячеек</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>ячейка</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>преобразование</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>начало</translation>
    </message>
    <message>
        <source>repeat</source>
        <translation>повтор</translation>
    </message>
    <message>
        <source>step x</source>
        <translation>шаг x</translation>
    </message>
    <message>
        <source>step y</source>
        <translation>шаг y</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>cellrefpropertiesdialog</name>
    <message>
        <source>Cellref Properties</source>
        <translation>Свойства ссылки</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>ячейка</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>начало</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>преобразование</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>checkRun</name>
    <message>
        <source>, %1 shapes checked.</source>
        <translation>, проверено фигур: %1.</translation>
    </message>
    <message>
        <source>layer %1 is empty</source>
        <translation>слой %1 пуст</translation>
    </message>
    <message>
        <source>nothing on layer %1 in view</source>
        <translation>в видимой части на слое %1 ничего нет</translation>
    </message>
    <message>
        <source>nothing on layer %1 in the region</source>
        <translation>в области на слое %1 ничего нет</translation>
    </message>
    <message>
        <source>self-intersections that were repaired when the file was read: %1</source>
        <translation>самопересечения, исправленные при чтении файла: %1</translation>
    </message>
    <message>
        <source>There is no region to check yet. Define one, or check the whole cell.</source>
        <translation>Области для проверки ещё нет. Задайте её или проверьте всю ячейку.</translation>
    </message>
    <message>
        <source>A layer to check doesn&apos;t exist.</source>
        <translation>Слоя, который нужно проверить, не существует.</translation>
    </message>
    <message>
        <source>no errors</source>
        <translation>ошибок нет</translation>
    </message>
    <message>
        <source>%1 errors</source>
        <translation>ошибок: %1</translation>
    </message>
    <message>
        <source>%1 errors, the first ones have markers</source>
        <translation>ошибок: %1, первые отмечены</translation>
    </message>
    <message>
        <source>The windows are too small for the area: there would be more than ten million.</source>
        <translation>Окна слишком малы для этой области: их было бы больше десяти миллионов.</translation>
    </message>
    <message>
        <source>The memory is full.</source>
        <translation>Память заполнена.</translation>
    </message>
    <message>
        <source>not completed</source>
        <translation>не завершено</translation>
    </message>
    <message>
        <source>without shapes that are surrounded all round: &quot;Inside&quot; measures those</source>
        <translation>без фигур, окружённых со всех сторон: их измеряет «Внутри»</translation>
    </message>
    <message>
        <source>without shapes up to twice the distance in size: they always pass</source>
        <translation>без фигур размером до удвоенного расстояния: они всегда проходят</translation>
    </message>
    <message>
        <source>violations in the list: %1</source>
        <translation>нарушений в списке: %1</translation>
    </message>
    <message>
        <source>in view only</source>
        <translation>только в видимой части</translation>
    </message>
    <message>
        <source>in the region only</source>
        <translation>только в области</translation>
    </message>
</context>
<context>
    <name>cif</name>
    <message>
        <source>File corrupt.</source>
        <translation>Файл повреждён.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>Неизвестная запись</translation>
    </message>
    <message>
        <source>Entry not used</source>
        <translation>Запись не используется</translation>
    </message>
    <message>
        <source>&quot;4A&quot; Declare cell boundary</source>
        <translation>«4A» Задать границу ячейки</translation>
    </message>
    <message>
        <source>&quot;4B&quot; Attach instance name to cell</source>
        <translation>«4B» Задать имя экземпляра ячейки</translation>
    </message>
    <message>
        <source>&quot;4&quot; not known</source>
        <translation>«4» неизвестно</translation>
    </message>
    <message>
        <source>Box outside cell. Element ignored.</source>
        <translation>Прямоугольник вне ячейки. Элемент пропущен.</translation>
    </message>
    <message>
        <source>Polygon outside cell. Element ignored.</source>
        <translation>Многоугольник вне ячейки. Элемент пропущен.</translation>
    </message>
    <message>
        <source>Path outside cell. Element ignored.</source>
        <translation>Дорожка вне ячейки. Элемент пропущен.</translation>
    </message>
    <message>
        <source>Circle outside cell. Element ignored.</source>
        <translation>Окружность вне ячейки. Элемент пропущен.</translation>
    </message>
    <message>
        <source>Cell reference outside cell. Element ignored.</source>
        <translation>Ссылка вне ячейки. Элемент пропущен.</translation>
    </message>
    <message>
        <source>Unknown transformation</source>
        <translation>Неизвестное преобразование</translation>
    </message>
    <message>
        <source>Open of CIF-File</source>
        <translation>Открытие файла CIF</translation>
    </message>
    <message>
        <source>Import of CIF-File</source>
        <translation>Импорт файла CIF</translation>
    </message>
    <message>
        <source>Update with CIF-File</source>
        <translation>Обновление из файла CIF</translation>
    </message>
    <message>
        <source>Absolute width is not possible in CIF format.</source>
        <translation>Абсолютная ширина невозможна в формате CIF.</translation>
    </message>
    <message>
        <source>Text is saved as &quot;4N&quot; record (signal label)</source>
        <translation>Текст сохраняется как запись «4N» (имя сигнала)</translation>
    </message>
    <message>
        <source>cellref magnification is ignored</source>
        <translation>увеличение ссылки не учитывается</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>Массив слишком велик для файла, данные потеряны!</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>циклическая ссылка ячеек, сохранить нельзя</translation>
    </message>
    <message>
        <source>Save of CIF-File</source>
        <translation>Сохранение файла CIF</translation>
    </message>
    <message>
        <source>Numbers are missing, damaged or out of range.</source>
        <translation>Числа отсутствуют, повреждены или вне диапазона.</translation>
    </message>
    <message>
        <source>Blanks, commas and semicolons can not be saved in texts of CIF files.</source>
        <translation>Пробелы, запятые и точки с запятой нельзя сохранить в текстах файлов CIF.</translation>
    </message>
</context>
<context>
    <name>command</name>
    <message>
        <source>Change of the design</source>
        <translation>Изменение проекта</translation>
    </message>
</context>
<context>
    <name>compSelectDialog</name>
    <message>
        <source>Select Component</source>
        <translation>Выбрать компонент</translation>
    </message>
</context>
<context>
    <name>componentChooser</name>
    <message>
        <source>Select Library</source>
        <translation>Выбор библиотеки</translation>
    </message>
</context>
<context>
    <name>componentFields</name>
    <message>
        <source>component</source>
        <translation>компонент</translation>
    </message>
    <message>
        <source>devicename</source>
        <translation>имя прибора</translation>
    </message>
    <message>
        <source>delete item</source>
        <translation>удалить запись</translation>
    </message>
    <message>
        <source>add item</source>
        <translation>добавить запись</translation>
    </message>
    <message>
        <source>parameter</source>
        <translation>параметр</translation>
    </message>
    <message>
        <source>value</source>
        <translation>значение</translation>
    </message>
</context>
<context>
    <name>components</name>
    <message>
        <source>Component</source>
        <translation>Компонент</translation>
    </message>
    <message>
        <source>Select Component</source>
        <translation>Выбрать компонент</translation>
    </message>
    <message>
        <source>Import to Library</source>
        <translation>Импорт в библиотеку</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>File contains no component.</source>
        <translation>В файле нет компонентов.</translation>
    </message>
    <message>
        <source>The component can&apos;t be saved in its library.</source>
        <translation>Компонент нельзя сохранить в его библиотеке.</translation>
    </message>
    <message>
        <source>Somebody else has changed it there.</source>
        <translation>Кто-то другой изменил его там.</translation>
    </message>
    <message>
        <source>The library is too large.</source>
        <translation>Библиотека слишком велика.</translation>
    </message>
</context>
<context>
    <name>csv</name>
    <message>
        <source>Line without numbers ignored</source>
        <translation>Строка без чисел пропущена</translation>
    </message>
    <message>
        <source>File corrupt: no line has two numbers with &quot;%1&quot; between them.</source>
        <translation>Файл повреждён: ни в одной строке нет двух чисел, разделённых «%1».</translation>
    </message>
    <message>
        <source>Open of CSV-File</source>
        <translation>Открытие файла CSV</translation>
    </message>
    <message>
        <source>Import of CSV-File</source>
        <translation>Импорт файла CSV</translation>
    </message>
    <message>
        <source>Update with CSV-File</source>
        <translation>Обновление из файла CSV</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Save of CSV-File</source>
        <translation>Сохранение файла CSV</translation>
    </message>
    <message>
        <source>Only selected path and polygon elements in the current cell will be saved.</source>
        <translation>Сохраняются только выбранные дорожки и многоугольники текущей ячейки.</translation>
    </message>
    <message>
        <source>No box, path or polygon is selected: only these are saved.</source>
        <translation>Не выбран ни один прямоугольник, дорожка или многоугольник: сохраняются только они.</translation>
    </message>
</context>
<context>
    <name>dataEntryDialog</name>
    <message>
        <source>Barcode</source>
        <translation>Штрихкод</translation>
    </message>
    <message>
        <source>Enter the barcode data:</source>
        <translation>Данные штрихкода:</translation>
    </message>
</context>
<context>
    <name>dc2</name>
    <message>
        <source>unsupported entity</source>
        <translation>неподдерживаемый элемент</translation>
    </message>
    <message>
        <source>The unit of the file is no number.</source>
        <translation>Единица файла — не число.</translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation>слой вне диапазона</translation>
    </message>
    <message>
        <source>Open of DC2-File/NPGS</source>
        <translation>Открытие файла DC2/NPGS</translation>
    </message>
    <message>
        <source>Import of DC2-File/NPGS</source>
        <translation>Импорт файла DC2/NPGS</translation>
    </message>
    <message>
        <source>Update with DC2-File/NPGS</source>
        <translation>Обновление из файла DC2/NPGS</translation>
    </message>
    <message>
        <source>Save of DC2-File/NPGS</source>
        <translation>Сохранение файла DC2/NPGS</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
</context>
<context>
    <name>def</name>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
    <message>
        <source>can not process entry</source>
        <translation>запись нельзя обработать</translation>
    </message>
    <message>
        <source>Unknown orientation</source>
        <translation>Неизвестная ориентация</translation>
    </message>
    <message>
        <source>Open of DEF-File</source>
        <translation>Открытие файла DEF</translation>
    </message>
    <message>
        <source>Import of DEF-File</source>
        <translation>Импорт файла DEF</translation>
    </message>
    <message>
        <source>Update with DEF-File</source>
        <translation>Обновление из файла DEF</translation>
    </message>
    <message>
        <source>The DEF file format is strong connected with the corresponding LEF file. For a correct display please open the corresponding LEF file first and then import or attach the DEF file.</source>
        <translation>Файл DEF тесно связан со своим файлом LEF. Чтобы он отображался верно, сначала откройте файл LEF, затем импортируйте или добавьте файл DEF.</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>Файл повреждён!</translation>
    </message>
    <message>
        <source>Unknown layer</source>
        <translation>Неизвестный слой</translation>
    </message>
    <message>
        <source>Too many vias, data lost!</source>
        <translation>Слишком много переходов, данные потеряны!</translation>
    </message>
    <message>
        <source>Unknown routing rule, wires have the width of their layer.</source>
        <translation>Неизвестное правило трассировки, проводники имеют ширину своего слоя.</translation>
    </message>
    <message>
        <source>Unknown via</source>
        <translation>Неизвестный переход</translation>
    </message>
    <message>
        <source>Turned cells may lie in wrong places, since their size isn&apos;t known. Attach their LEF file first, or set the layer of their bounding boxes.</source>
        <translation>Повёрнутые ячейки могут лежать не на месте, так как их размер неизвестен. Сначала присоедините их файл LEF или задайте слой их рамок.</translation>
    </message>
</context>
<context>
    <name>densityFillDialog</name>
    <message>
        <source>Density Fill</source>
        <translation>Заполнение до плотности</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>density</source>
        <translation>плотность</translation>
    </message>
    <message>
        <source>minimum distances</source>
        <translation>минимальные расстояния</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>describedCells</name>
    <message>
        <source>Changed cells lose the properties that they had in the file.</source>
        <translation>Изменённые ячейки теряют свойства, которые были у них в файле.</translation>
    </message>
    <message>
        <source>Only GDSII files keep the parameters of cells.</source>
        <translation>Параметры ячеек сохраняются только в файлах GDSII.</translation>
    </message>
    <message>
        <source>Only OASIS files keep the properties of cells.</source>
        <translation>Свойства ячеек сохраняются только в файлах OASIS.</translation>
    </message>
    <message>
        <source>Only the opened file keeps the parameters of cells.</source>
        <translation>Параметры ячеек сохраняются только для открытого файла.</translation>
    </message>
</context>
<context>
    <name>designPage</name>
    <message>
        <source>user units</source>
        <translation>единицы пользователя</translation>
    </message>
    <message>
        <source>database units</source>
        <translation>единицы базы</translation>
    </message>
    <message>
        <source>keep resulting size of design</source>
        <translation>сохранить истинный размер проекта</translation>
    </message>
    <message>
        <source>keep coordinates, scale resulting size</source>
        <translation>сохранить координаты, изменить размер</translation>
    </message>
    <message>
        <source>Maskwerk</source>
        <translation>Maskwerk</translation>
    </message>
    <message>
        <source>The design is too large for this database unit. It keeps its present one.</source>
        <translation>Проект слишком велик для этой единицы базы. Остаётся прежняя.</translation>
    </message>
</context>
<context>
    <name>detachHolesDialog</name>
    <message>
        <source>Separate Holes</source>
        <translation>Отделение отверстий</translation>
    </message>
    <message>
        <source>outline layer</source>
        <translation>слой контуров</translation>
    </message>
    <message>
        <source>hole layer</source>
        <translation>слой отверстий</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>display3d</name>
    <message>
        <source>top</source>
        <translation>верх</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>низ</translation>
    </message>
</context>
<context>
    <name>displayCellDialog</name>
    <message>
        <source>Display Cells</source>
        <translation>Показывать ячейки</translation>
    </message>
    <message>
        <source>show name</source>
        <translation>показывать имя</translation>
    </message>
    <message>
        <source>show cell</source>
        <translation>показывать ячейку</translation>
    </message>
    <message>
        <source>show origin</source>
        <translation>показывать начало</translation>
    </message>
    <message>
        <source>depth</source>
        <translation>глубина</translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation>без предела</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>displayPage</name>
    <message>
        <source>general</source>
        <translation>общее</translation>
    </message>
    <message>
        <source>paint engine</source>
        <translation>способ рисования</translation>
    </message>
    <message>
        <source>unsorted</source>
        <translation>без порядка</translation>
    </message>
    <message>
        <source>sorted (like 3d view)</source>
        <translation>по порядку (как вид 3D)</translation>
    </message>
    <message>
        <source>transparent</source>
        <translation>прозрачно</translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation>Изменения вступят в силу после перезапуска программы!</translation>
    </message>
    <message>
        <source>mouse form</source>
        <translation>вид указателя</translation>
    </message>
    <message>
        <source>mouse</source>
        <translation>мышь</translation>
    </message>
    <message>
        <source>background</source>
        <translation>фон</translation>
    </message>
    <message>
        <source>grid</source>
        <translation>сетка</translation>
    </message>
    <message>
        <source>select</source>
        <translation>выбор</translation>
    </message>
    <message>
        <source>highlight </source>
        <translation>выделение </translation>
    </message>
    <message>
        <source>zero</source>
        <translation>ноль</translation>
    </message>
    <message>
        <source>text</source>
        <translation>текст</translation>
    </message>
    <message>
        <source>font</source>
        <translation>шрифт</translation>
    </message>
    <message>
        <source>iteration</source>
        <translation>шаги</translation>
    </message>
    <message>
        <source>Information text size (e.g. ruler)</source>
        <translation>Размер пояснений (напр. линейки)</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>пикс.</translation>
    </message>
    <message>
        <source>drawing</source>
        <translation>чертёж</translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation>ссылки</translation>
    </message>
    <message>
        <source>show name</source>
        <translation>показывать имя</translation>
    </message>
    <message>
        <source>show cell</source>
        <translation>показывать ячейку</translation>
    </message>
    <message>
        <source>show origin</source>
        <translation>показывать начало</translation>
    </message>
    <message>
        <source>depth</source>
        <translation>глубина</translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation>без предела</translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation>автоматическая сетка</translation>
    </message>
    <message>
        <source>minimum grid</source>
        <translation>наименьшая сетка</translation>
    </message>
    <message>
        <source>offset</source>
        <translation>смещение</translation>
    </message>
    <message>
        <source>render text</source>
        <translation>рисовать тексты</translation>
    </message>
    <message>
        <source>ignore rotation and mirror
 of text elements</source>
        <translation>не поворачивать и не
отражать тексты</translation>
    </message>
    <message>
        <source>edit in place</source>
        <translation>правка на месте</translation>
    </message>
    <message>
        <source>display surround</source>
        <translation>показывать окружение</translation>
    </message>
</context>
<context>
    <name>drawingField</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Ошибка: идёт операция. Подождите!</translation>
    </message>
    <message>
        <source>Move/Scale</source>
        <translation>Переместить/Масштабировать</translation>
    </message>
    <message>
        <source>Copy/Move</source>
        <translation>Копировать/Переместить</translation>
    </message>
    <message>
        <source>Add to</source>
        <translation>Добавить к</translation>
    </message>
    <message>
        <source>Subtract from</source>
        <translation>Вычесть из</translation>
    </message>
    <message>
        <source>Cell Descent</source>
        <translation>Войти в ячейку</translation>
    </message>
    <message>
        <source>Shapes pasted: %1. They lie exactly on the copied ones.</source>
        <translation>Вставлено фигур: %1. Они лежат точно на скопированных.</translation>
    </message>
    <message>
        <source>pattern search: %1% completed</source>
        <translation>поиск образца: выполнено %1%</translation>
    </message>
    <message>
        <source>This change is not recorded.</source>
        <translation>Это изменение не записывается.</translation>
    </message>
    <message>
        <source>This change can&apos;t be undone.</source>
        <translation>Это изменение нельзя отменить.</translation>
    </message>
    <message>
        <source>Not recorded: this change is older than the recording.</source>
        <translation>Не записано: это изменение старше записи.</translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: it would contain itself</source>
        <translation>«%1» пропущено: оно содержало бы само себя</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Повернуть</translation>
    </message>
    <message>
        <source>Enter Angle:</source>
        <translation>Угол:</translation>
    </message>
    <message>
        <source>Lower Left</source>
        <translation>Слева внизу</translation>
    </message>
    <message>
        <source>Upper Right</source>
        <translation>Справа вверху</translation>
    </message>
    <message>
        <source>Center</source>
        <translation>Центр</translation>
    </message>
    <message>
        <source>Align Value</source>
        <translation>Значение выравнивания</translation>
    </message>
    <message>
        <source>Enter value:</source>
        <translation>Значение:</translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation>повторить копирование</translation>
    </message>
    <message>
        <source>number repetitions</source>
        <translation>число повторов</translation>
    </message>
    <message>
        <source>The last copies would lie outside the drawing area!</source>
        <translation>Последние копии вышли бы за пределы чертежа!</translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation>ссылок нет</translation>
    </message>
    <message>
        <source>Add Text</source>
        <translation>Добавить текст</translation>
    </message>
    <message>
        <source>Enter Text:</source>
        <translation>Текст:</translation>
    </message>
    <message>
        <source>Box</source>
        <translation>Прямоугольник</translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation>Многоугольник</translation>
    </message>
    <message>
        <source>Path</source>
        <translation>Дорожка</translation>
    </message>
    <message>
        <source>Text</source>
        <translation>Текст</translation>
    </message>
    <message>
        <source>Printing %1 %</source>
        <translation>Печать %1 %</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>Файл %1 записать нельзя.</translation>
    </message>
    <message>
        <source>The selection would lie outside the drawing area!</source>
        <translation>Выбранное вышло бы за пределы чертежа!</translation>
    </message>
    <message>
        <source>Generate Set View Macro</source>
        <translation>Создать макрос вида</translation>
    </message>
    <message>
        <source>The memory doesn&apos;t suffice: there is no way back.</source>
        <translation>Памяти не хватает: вернуться назад нельзя.</translation>
    </message>
    <message>
        <source>No layer with a thickness lies along this line.</source>
        <translation>Вдоль этой линии нет слоёв, имеющих толщину.</translation>
    </message>
    <message>
        <source>The layer of this shape is locked.</source>
        <translation>Слой этой фигуры заблокирован.</translation>
    </message>
    <message>
        <source>Cellref</source>
        <translation>Ссылка</translation>
    </message>
    <message>
        <source>CellrefArray</source>
        <translation>Массив ячеек</translation>
    </message>
    <message>
        <source>Placed cells can&apos;t be stretched: they have the mean of both factors now.</source>
        <translation>Размещённые ячейки нельзя растянуть: теперь у них среднее обоих коэффициентов.</translation>
    </message>
    <message>
        <source>The cell would lie outside the drawing area!</source>
        <translation>Ячейка оказалась бы вне области рисования!</translation>
    </message>
    <message>
        <source>no differences from %1</source>
        <translation>нет отличий от %1</translation>
    </message>
    <message>
        <source>%1 elements only here, %2 only in %3</source>
        <translation>%1 элементов только здесь, %2 только в %3</translation>
    </message>
    <message>
        <source>Layers have other numbers here: %1.</source>
        <translation>Слои имеют здесь другие номера: %1.</translation>
    </message>
    <message>
        <source>Renamed to make way for pasted cells: %1</source>
        <translation>Переименованы ради вставленных ячеек: %1</translation>
    </message>
    <message>
        <source>Dropped. A double click or Return ends a shape.</source>
        <translation>Отброшено. Завершить: двойной щелчок или Enter.</translation>
    </message>
    <message>
        <source>Nothing drawn: the points have no area.</source>
        <translation>Ничего не нарисовано: точки не образуют площади.</translation>
    </message>
    <message>
        <source>This wire lies in the cell &quot;%1&quot;.</source>
        <translation>Этот проводник находится в ячейке «%1».</translation>
    </message>
</context>
<context>
    <name>drawnCell</name>
    <message>
        <source>The file shows the cell %1.</source>
        <translation>Файл показывает ячейку %1.</translation>
    </message>
</context>
<context>
    <name>drc</name>
    <message>
        <source>Design Rule Checker on cell </source>
        <translation>Проверка правил ячейки </translation>
    </message>
    <message>
        <source>Choose layer to display drc violations:</source>
        <translation>Слой для показа нарушений DRC:</translation>
    </message>
    <message>
        <source>Design Rule Checker</source>
        <translation>Проверка правил проектирования</translation>
    </message>
    <message>
        <source>Choose noDRC-layer:</source>
        <translation>Слой без DRC:</translation>
    </message>
    <message>
        <source>Can not write the violation list: </source>
        <translation>Не удаётся записать список нарушений: </translation>
    </message>
    <message>
        <source>A rule check is still running, abort it?</source>
        <translation>Проверка правил ещё идёт, прервать её?</translation>
    </message>
    <message>
        <source>DRC Min Size</source>
        <translation>DRC минимальный размер</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>minimum size</source>
        <translation>минимальный размер</translation>
    </message>
    <message>
        <source>options</source>
        <translation>параметры</translation>
    </message>
    <message>
        <source>merge before check
(avoids error on joining elements)</source>
        <translation>объединить перед проверкой
(без ошибок на стыках)</translation>
    </message>
    <message>
        <source>mark sharp angles as error</source>
        <translation>острые углы считать ошибкой</translation>
    </message>
    <message>
        <source>DRC Overlapping Elements</source>
        <translation>DRC перекрывающиеся элементы</translation>
    </message>
    <message>
        <source>overlapping elements</source>
        <translation>перекрывающиеся элементы</translation>
    </message>
    <message>
        <source>DRC Min Element Distance</source>
        <translation>DRC минимальное расстояние элементов</translation>
    </message>
    <message>
        <source>minimum distance</source>
        <translation>минимальное расстояние</translation>
    </message>
    <message>
        <source>DRC Min Notches</source>
        <translation>DRC минимальные выемки</translation>
    </message>
    <message>
        <source>minimum notch size</source>
        <translation>минимальный размер выемки</translation>
    </message>
    <message>
        <source>merge before check</source>
        <translation>объединить перед проверкой</translation>
    </message>
    <message>
        <source>mark slots as error</source>
        <translation>щели считать ошибкой</translation>
    </message>
    <message>
        <source>DRC No Holes</source>
        <translation>DRC без отверстий</translation>
    </message>
    <message>
        <source>no holes</source>
        <translation>без отверстий</translation>
    </message>
    <message>
        <source>DRC Width Dependent Distance</source>
        <translation>DRC расстояние по ширине</translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation>ширина и минимальное расстояние</translation>
    </message>
    <message>
        <source>width</source>
        <translation>ширина</translation>
    </message>
    <message>
        <source>distance</source>
        <translation>расстояние</translation>
    </message>
    <message>
        <source>DRC Dimension</source>
        <translation>DRC размеры</translation>
    </message>
    <message>
        <source>dimension</source>
        <translation>размер</translation>
    </message>
    <message>
        <source>Width / Short Side</source>
        <translation>Ширина / короткая сторона</translation>
    </message>
    <message>
        <source>Length / Long Side</source>
        <translation>Длина / длинная сторона</translation>
    </message>
    <message>
        <source>Minimum</source>
        <translation>Минимум</translation>
    </message>
    <message>
        <source>Maximum</source>
        <translation>Максимум</translation>
    </message>
    <message>
        <source>Exact</source>
        <translation>Точно</translation>
    </message>
    <message>
        <source>DRC Area</source>
        <translation>DRC площадь</translation>
    </message>
    <message>
        <source>area</source>
        <translation>площадь</translation>
    </message>
    <message>
        <source>DRC Angle</source>
        <translation>DRC углы</translation>
    </message>
    <message>
        <source>angle</source>
        <translation>угол</translation>
    </message>
    <message>
        <source>90° angles</source>
        <translation>углы 90°</translation>
    </message>
    <message>
        <source>45° angles</source>
        <translation>углы 45°</translation>
    </message>
    <message>
        <source>acute angles bigger than</source>
        <translation>острые углы больше</translation>
    </message>
    <message>
        <source>DRC Perimeter</source>
        <translation>DRC периметр</translation>
    </message>
    <message>
        <source>perimeter</source>
        <translation>периметр</translation>
    </message>
    <message>
        <source>DRC Density</source>
        <translation>DRC плотность</translation>
    </message>
    <message>
        <source>density</source>
        <translation>плотность</translation>
    </message>
    <message>
        <source>box size</source>
        <translation>размер окна</translation>
    </message>
    <message>
        <source>DRC No Self-Intersection</source>
        <translation>DRC без самопересечений</translation>
    </message>
    <message>
        <source>no self-intersection</source>
        <translation>без самопересечений</translation>
    </message>
    <message>
        <source>DRC Min Distance</source>
        <translation>DRC минимальное расстояние</translation>
    </message>
    <message>
        <source>layer 1</source>
        <translation>слой 1</translation>
    </message>
    <message>
        <source>layer 2</source>
        <translation>слой 2</translation>
    </message>
    <message>
        <source>mark off contact violations</source>
        <translation>отмечать сдвинутые контакты</translation>
    </message>
    <message>
        <source>DRC Inside</source>
        <translation>DRC внутри</translation>
    </message>
    <message>
        <source>inside</source>
        <translation>внутри</translation>
    </message>
    <message>
        <source>layer must be inside</source>
        <translation>слой, который должен быть внутри</translation>
    </message>
    <message>
        <source>in Layer</source>
        <translation>в слое</translation>
    </message>
    <message>
        <source>in Layer (alternative)</source>
        <translation>в слое (другой вариант)</translation>
    </message>
    <message>
        <source>or complete outside</source>
        <translation>или полностью снаружи</translation>
    </message>
    <message>
        <source>DRC Enclosure</source>
        <translation>DRC охват</translation>
    </message>
    <message>
        <source>enclosure distance</source>
        <translation>расстояние охвата</translation>
    </message>
    <message>
        <source>DRC Min Overlap</source>
        <translation>DRC минимальное перекрытие</translation>
    </message>
    <message>
        <source>overlap</source>
        <translation>перекрытие</translation>
    </message>
    <message>
        <source>DRC Overlap Distance</source>
        <translation>DRC расстояние перекрытия</translation>
    </message>
    <message>
        <source>overlap distance</source>
        <translation>расстояние перекрытия</translation>
    </message>
    <message>
        <source>DRC Layer Combination</source>
        <translation>DRC сочетание слоёв</translation>
    </message>
    <message>
        <source>Layer 1</source>
        <translation>Слой 1</translation>
    </message>
    <message>
        <source>Layer 2</source>
        <translation>Слой 2</translation>
    </message>
    <message>
        <source>Layer 3</source>
        <translation>Слой 3</translation>
    </message>
    <message>
        <source>Layer 4</source>
        <translation>Слой 4</translation>
    </message>
    <message>
        <source>Layer 5</source>
        <translation>Слой 5</translation>
    </message>
    <message>
        <source>DRC On Grid</source>
        <translation>DRC сетка</translation>
    </message>
    <message>
        <source>on grid</source>
        <translation>по сетке</translation>
    </message>
    <message>
        <source>Only circle check on layer:</source>
        <translation>Проверить «только окружности» на слое:</translation>
    </message>
    <message>
        <source>Only rectangle check on layer:</source>
        <translation>Проверить «только прямоугольники» на слое:</translation>
    </message>
    <message>
        <source>No zero width path check on layer:</source>
        <translation>Проверить «без дорожек нулевой ширины» на слое:</translation>
    </message>
    <message>
        <source>No element check on layer:</source>
        <translation>Проверить «нет элементов» на слое:</translation>
    </message>
    <message>
        <source>No path check on layer:</source>
        <translation>Проверить «нет дорожек» на слое:</translation>
    </message>
    <message>
        <source>No box check on layer:</source>
        <translation>Проверить «нет прямоугольников» на слое:</translation>
    </message>
    <message>
        <source>No polygon check on layer:</source>
        <translation>Проверить «нет многоугольников» на слое:</translation>
    </message>
    <message>
        <source>No text check on layer:</source>
        <translation>Проверить «нет текстов» на слое:</translation>
    </message>
    <message>
        <source>No circle check on layer:</source>
        <translation>Проверить «нет окружностей» на слое:</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
    <message>
        <source>not used</source>
        <translation>не используется</translation>
    </message>
    <message>
        <source>The windows have to be at least one database unit wide.</source>
        <translation>Окна должны быть шириной не меньше одной единицы базы данных.</translation>
    </message>
    <message>
        <source>The grid has to be at least one database unit.</source>
        <translation>Сетка должна быть не меньше одной единицы базы данных.</translation>
    </message>
    <message>
        <source>Minimum Size %1</source>
        <translation>Минимальный размер %1</translation>
    </message>
    <message>
        <source>Overlapping Elements on Layer %1</source>
        <translation>Перекрывающиеся элементы на слое %1</translation>
    </message>
    <message>
        <source>Minimum Element Distance %1</source>
        <translation>Минимальное расстояние элементов %1</translation>
    </message>
    <message>
        <source>Minimum Notches %1</source>
        <translation>Минимальные выемки %1</translation>
    </message>
    <message>
        <source>No Holes %1</source>
        <translation>Без отверстий %1</translation>
    </message>
    <message>
        <source>Width Dependent Distance %1</source>
        <translation>Расстояние по ширине %1</translation>
    </message>
    <message>
        <source>Minimum Dimension %1</source>
        <translation>Минимальные размеры %1</translation>
    </message>
    <message>
        <source>Maximum Dimension %1</source>
        <translation>Максимальные размеры %1</translation>
    </message>
    <message>
        <source>Exact Dimension %1</source>
        <translation>Точные размеры %1</translation>
    </message>
    <message>
        <source>Minimum Area %1</source>
        <translation>Минимальная площадь %1</translation>
    </message>
    <message>
        <source>Maximum Area %1</source>
        <translation>Максимальная площадь %1</translation>
    </message>
    <message>
        <source>angle-90deg %1</source>
        <translation>Углы 90° %1</translation>
    </message>
    <message>
        <source>angle-45deg %1</source>
        <translation>Углы 45° %1</translation>
    </message>
    <message>
        <source>acute angle %1</source>
        <translation>Острые углы %1</translation>
    </message>
    <message>
        <source>Minimum Perimeter %1</source>
        <translation>Минимальный периметр %1</translation>
    </message>
    <message>
        <source>Maximum Perimeter %1</source>
        <translation>Максимальный периметр %1</translation>
    </message>
    <message>
        <source>Density %1</source>
        <translation>Плотность %1</translation>
    </message>
    <message>
        <source>self-intersection on Layer %1</source>
        <translation>Самопересечения на слое %1</translation>
    </message>
    <message>
        <source>Minimum Distance %1 and %2</source>
        <translation>Минимальное расстояние %1 и %2</translation>
    </message>
    <message>
        <source>Maximum Distance %1 to %2</source>
        <translation>Максимальное расстояние %1 до %2</translation>
    </message>
    <message>
        <source>Minimum Distance Or Overlap %1 and %2</source>
        <translation>Минимальное расстояние или перекрытие %1 и %2</translation>
    </message>
    <message>
        <source>Inside %1 and %2[ / %3][ / %4]</source>
        <translation>Внутри %1 и %2[ / %3][ / %4]</translation>
    </message>
    <message>
        <source>Minimum Enclosure %1 and %2</source>
        <translation>Минимальный охват %1 и %2</translation>
    </message>
    <message>
        <source>Minimum Overlap %1 and %2</source>
        <translation>Минимальное перекрытие %1 и %2</translation>
    </message>
    <message>
        <source>Minimum Overlap Distance %1 and %2</source>
        <translation>Минимальное расстояние перекрытия %1 и %2</translation>
    </message>
    <message>
        <source>Layer Combination %1 %2[ %3][ %4][ %5]</source>
        <translation>Сочетание слоёв %1 %2[ %3][ %4][ %5]</translation>
    </message>
    <message>
        <source>On Grid %1</source>
        <translation>По сетке %1</translation>
    </message>
    <message>
        <source>only Circle on Layer %1</source>
        <translation>Только окружности на слое %1</translation>
    </message>
    <message>
        <source>only Rectangle on Layer %1</source>
        <translation>Только прямоугольники на слое %1</translation>
    </message>
    <message>
        <source>0 width on Layer %1</source>
        <translation>Без дорожек нулевой ширины на слое %1</translation>
    </message>
    <message>
        <source>no Element on Layer %1</source>
        <translation>Нет элементов на слое %1</translation>
    </message>
    <message>
        <source>no Path on Layer %1</source>
        <translation>Нет дорожек на слое %1</translation>
    </message>
    <message>
        <source>no Box on Layer %1</source>
        <translation>Нет прямоугольников на слое %1</translation>
    </message>
    <message>
        <source>no Polygon on Layer %1</source>
        <translation>Нет многоугольников на слое %1</translation>
    </message>
    <message>
        <source>no Text on Layer %1</source>
        <translation>Нет текстов на слое %1</translation>
    </message>
    <message>
        <source>no Circle on Layer %1</source>
        <translation>Нет окружностей на слое %1</translation>
    </message>
</context>
<context>
    <name>drcWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Форма</translation>
    </message>
    <message>
        <source>check area</source>
        <translation>область проверки</translation>
    </message>
    <message>
        <source>complete cell</source>
        <translation>вся ячейка</translation>
    </message>
    <message>
        <source>defined region</source>
        <translation>заданная область</translation>
    </message>
    <message>
        <source>current view</source>
        <translation>текущий вид</translation>
    </message>
    <message>
        <source>illustration</source>
        <translation>показ</translation>
    </message>
    <message>
        <source>list</source>
        <translation>список</translation>
    </message>
    <message>
        <source>graphical</source>
        <translation>на чертеже</translation>
    </message>
    <message>
        <source>checks</source>
        <translation>проверки</translation>
    </message>
    <message>
        <source>violations</source>
        <translation>нарушения</translation>
    </message>
</context>
<context>
    <name>dxf</name>
    <message>
        <source>missing y coordinate</source>
        <translation>нет координаты y</translation>
    </message>
    <message>
        <source>Block Name expected.</source>
        <translation>Ожидается имя блока.</translation>
    </message>
    <message>
        <source>Name of Cellref expected.</source>
        <translation>Ожидается имя ссылки.</translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation>Длины вне диапазона.</translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation>Неожиданный конец файла.</translation>
    </message>
    <message>
        <source>unused: </source>
        <translation>не используется: </translation>
    </message>
    <message>
        <source>open 3D files within the 3D viewer, all 3d shapes will be ignored</source>
        <translation>открывайте файлы 3D в окне 3D, все фигуры 3D пропускаются</translation>
    </message>
    <message>
        <source>unknown group</source>
        <translation>неизвестная группа</translation>
    </message>
    <message>
        <source>Section Name missing.</source>
        <translation>Нет имени раздела.</translation>
    </message>
    <message>
        <source>unknown section</source>
        <translation>неизвестный раздел</translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation>Слой вне таблицы слоёв.</translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation>Ожидается имя таблицы.</translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation>Ожидается имя слоя.</translation>
    </message>
    <message>
        <source>Open of DXF-File</source>
        <translation>Открытие файла DXF</translation>
    </message>
    <message>
        <source>Import of DXF-File</source>
        <translation>Импорт файла DXF</translation>
    </message>
    <message>
        <source>Update with DXF-File</source>
        <translation>Обновление из файла DXF</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>Массив слишком велик для файла, данные потеряны!</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>циклическая ссылка ячеек, сохранить нельзя</translation>
    </message>
    <message>
        <source>Save of DXF-File</source>
        <translation>Сохранение файла DXF</translation>
    </message>
    <message>
        <source>Binary DXF files can not be loaded, only those in text form.</source>
        <translation>Двоичные файлы DXF не загружаются, только текстовые.</translation>
    </message>
    <message>
        <source>A block is inserted on too many layers: it has the first one everywhere.</source>
        <translation>Блок вставлен на слишком многих слоях: везде он лежит на первом.</translation>
    </message>
    <message>
        <source>The drawing says %1, but was read in %2: %3 x %4 µm.</source>
        <translation>В чертеже указано %1, но он прочитан в %2: %3 x %4 мкм.</translation>
    </message>
    <message>
        <source>The width of polyline(s) changes. They were read with one width.</source>
        <translation>Ширина полилиний меняется. Они прочитаны с одной шириной.</translation>
    </message>
    <message>
        <source>Codes for signs, fonts and lines stay in the text(s) as they are.</source>
        <translation>Коды знаков, шрифтов и строк остаются в текстах как есть.</translation>
    </message>
    <message>
        <source>Shape(s) with impossible values can&apos;t be read.</source>
        <translation>Фигуры с недопустимыми значениями не могут быть прочитаны.</translation>
    </message>
</context>
<context>
    <name>dxf3d</name>
    <message>
        <source>Open of DXF-File (3D)</source>
        <translation>Открытие файла DXF (3D)</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation>Неожиданный конец файла.</translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation>Ожидается имя таблицы.</translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation>Слой вне таблицы слоёв.</translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation>Ожидается имя слоя.</translation>
    </message>
    <message>
        <source>Save of DXF-File (3D)</source>
        <translation>Сохранение файла DXF (3D)</translation>
    </message>
    <message>
        <source>The export was ended.</source>
        <translation>Экспорт прерван.</translation>
    </message>
    <message>
        <source>There is nothing to export. The file stays as it was.</source>
        <translation>Нечего экспортировать. Файл остаётся прежним.</translation>
    </message>
</context>
<context>
    <name>edif</name>
    <message>
        <source>Save of MWX-File</source>
        <translation>Сохранение файла MWX</translation>
    </message>
    <message>
        <source>EDIF support is still under development, please report any problem!</source>
        <translation>Поддержка EDIF ещё в разработке, сообщайте о любых проблемах!</translation>
    </message>
    <message>
        <source>sheet component not stored</source>
        <translation>компонент листа не сохранён</translation>
    </message>
    <message>
        <source>Not a edif file!</source>
        <translation>Это не файл EDIF!</translation>
    </message>
    <message>
        <source>Only edif version 2 is supported!</source>
        <translation>Поддерживается только EDIF версии 2!</translation>
    </message>
    <message>
        <source>Only edif level 0 is supported!</source>
        <translation>Поддерживается только EDIF уровня 0!</translation>
    </message>
    <message>
        <source>Open of EDIF-File</source>
        <translation>Открытие файла EDIF</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation>В файле нет схемы.</translation>
    </message>
    <message>
        <source>bus port not stored</source>
        <translation>порт шины не сохранён</translation>
    </message>
    <message>
        <source>shape without points not stored</source>
        <translation>фигура без точек не сохранена</translation>
    </message>
</context>
<context>
    <name>editComponentDialog</name>
    <message>
        <source>Edit Component</source>
        <translation>Править компонент</translation>
    </message>
    <message>
        <source>General</source>
        <translation>Общее</translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation>Параметры</translation>
    </message>
    <message>
        <source>Symbol</source>
        <translation>Символ</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>Экстракция</translation>
    </message>
    <message>
        <source>Netlist/Model</source>
        <translation>Нетлист/модель</translation>
    </message>
    <message>
        <source>component</source>
        <translation>компонент</translation>
    </message>
    <message>
        <source>name</source>
        <translation>имя</translation>
    </message>
    <message>
        <source>name of the component</source>
        <translation>имя компонента</translation>
    </message>
    <message>
        <source>prefix</source>
        <translation>префикс</translation>
    </message>
    <message>
        <source>prefix of the devicename</source>
        <translation>префикс имени прибора</translation>
    </message>
    <message>
        <source>library</source>
        <translation>библиотека</translation>
    </message>
    <message>
        <source>library file name</source>
        <translation>файл библиотеки</translation>
    </message>
    <message>
        <source>description</source>
        <translation>описание</translation>
    </message>
    <message>
        <source>description for information only</source>
        <translation>описание для справки</translation>
    </message>
    <message>
        <source>parameter</source>
        <translation>параметр</translation>
    </message>
    <message>
        <source>type</source>
        <translation>тип</translation>
    </message>
    <message>
        <source>default value</source>
        <translation>значение по умолчанию</translation>
    </message>
    <message>
        <source>list values</source>
        <translation>значения списка</translation>
    </message>
    <message>
        <source>options</source>
        <translation>параметры</translation>
    </message>
    <message>
        <source>supported option:
info, callback,unit,edit,display,parse,parseAsNum</source>
        <translation>возможные параметры:
info, callback,unit,edit,display,parse,parseAsNum</translation>
    </message>
    <message>
        <source>set new symbol</source>
        <translation>новый символ</translation>
    </message>
    <message>
        <source>select the symbol</source>
        <translation>выбрать символ</translation>
    </message>
    <message>
        <source>old symbol</source>
        <translation>прежний символ</translation>
    </message>
    <message>
        <source>label</source>
        <translation>подпись</translation>
    </message>
    <message>
        <source>label display next to this component</source>
        <translation>подпись рядом с компонентом</translation>
    </message>
    <message>
        <source>position of the label</source>
        <translation>место подписи</translation>
    </message>
    <message>
        <source>label position</source>
        <translation>место подписи</translation>
    </message>
    <message>
        <source>normal 0°</source>
        <translation>обычно 0°</translation>
    </message>
    <message>
        <source>normal 90°</source>
        <translation>обычно 90°</translation>
    </message>
    <message>
        <source>normal 180°</source>
        <translation>обычно 180°</translation>
    </message>
    <message>
        <source>normal 270°</source>
        <translation>обычно 270°</translation>
    </message>
    <message>
        <source>mirror 0°</source>
        <translation>отражён 0°</translation>
    </message>
    <message>
        <source>mirror 90°</source>
        <translation>отражён 90°</translation>
    </message>
    <message>
        <source>mirror 180°</source>
        <translation>отражён 180°</translation>
    </message>
    <message>
        <source>mirror 270°</source>
        <translation>отражён 270°</translation>
    </message>
    <message>
        <source>center origin</source>
        <translation>начало в центр</translation>
    </message>
    <message>
        <source>edit</source>
        <translation>править</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>ячейка</translation>
    </message>
    <message>
        <source>a existing cell will be used for the layout</source>
        <translation>топологией служит готовая ячейка</translation>
    </message>
    <message>
        <source>macro</source>
        <translation>макрос</translation>
    </message>
    <message>
        <source>a macro will create the required layout</source>
        <translation>топологию создаёт макрос</translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation>OpenAccess</translation>
    </message>
    <message>
        <source>package</source>
        <translation>корпус</translation>
    </message>
    <message>
        <source>a existing cell is used for layout, devicename and pinnames are set</source>
        <translation>топологией служит готовая ячейка, имя прибора и выводы задаются</translation>
    </message>
    <message>
        <source>ignore</source>
        <translation>пропускать</translation>
    </message>
    <message>
        <source>component will be ignore in the layout</source>
        <translation>компонент не входит в топологию</translation>
    </message>
    <message>
        <source>extended</source>
        <translation>дополнительно</translation>
    </message>
    <message>
        <source>file name</source>
        <translation>имя файла</translation>
    </message>
    <message>
        <source>filename of layout or macro</source>
        <translation>файл топологии или макроса</translation>
    </message>
    <message>
        <source>choose file</source>
        <translation>выбрать файл</translation>
    </message>
    <message>
        <source>cell name</source>
        <translation>имя ячейки</translation>
    </message>
    <message>
        <source>cellname</source>
        <translation>имя ячейки</translation>
    </message>
    <message>
        <source>pin info</source>
        <translation>о выводах</translation>
    </message>
    <message>
        <source>razive information to this component</source>
        <translation>сведения Razive об этом компоненте</translation>
    </message>
    <message>
        <source>extraction method</source>
        <translation>метод экстракции</translation>
    </message>
    <message>
        <source>don&apos;t extract from layout</source>
        <translation>не извлекать из топологии</translation>
    </message>
    <message>
        <source>extraction parameter</source>
        <translation>параметры экстракции</translation>
    </message>
    <message>
        <source>device parameter</source>
        <translation>параметры прибора</translation>
    </message>
    <message>
        <source>netlist format</source>
        <translation>формат нетлиста</translation>
    </message>
    <message>
        <source>model</source>
        <translation>модель</translation>
    </message>
    <message>
        <source>model information, will only added once to the netlist</source>
        <translation>модель, добавляется в нетлист один раз</translation>
    </message>
    <message>
        <source>netlist</source>
        <translation>нетлист</translation>
    </message>
    <message>
        <source>netlist information, will be added one time for each component</source>
        <translation>текст нетлиста, добавляется для каждого компонента</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Справка</translation>
    </message>
</context>
<context>
    <name>editComponent_</name>
    <message>
        <source>Library not valid!</source>
        <translation>Библиотека неверна!</translation>
    </message>
    <message>
        <source>The library has a component of this name already. Replace it?</source>
        <translation>В библиотеке уже есть компонент с этим именем. Заменить его?</translation>
    </message>
    <message>
        <source>The component &quot;%1&quot; had this name before. Schematics saved at that time will place this one instead. Use the name?</source>
        <translation>Компонент «%1» раньше носил это имя. В схемах, сохранённых в то время, вместо него будет размещён этот компонент. Использовать имя?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Да</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Нет</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Do you want to delete Maskwerk modifications
and restore the original component?</source>
        <translation>Удалить изменения Maskwerk
и восстановить исходный компонент?</translation>
    </message>
    <message>
        <source>Do you want to delete this component?</source>
        <translation>Удалить этот компонент?</translation>
    </message>
    <message>
        <source>An open schematic uses it. When that is opened again, its devices will not be found.</source>
        <translation>Его использует открытая схема. При следующем открытии его приборы не будут найдены.</translation>
    </message>
    <message>
        <source>Component Library</source>
        <translation>Библиотека компонентов</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Все файлы</translation>
    </message>
    <message>
        <source>Add Model/Netlist</source>
        <translation>Добавить модель/нетлист</translation>
    </message>
    <message>
        <source>Enter Model/Netlist Name:</source>
        <translation>Имя модели/нетлиста:</translation>
    </message>
    <message>
        <source>lib name</source>
        <translation>имя библиотеки</translation>
    </message>
    <message>
        <source>file name</source>
        <translation>имя файла</translation>
    </message>
    <message>
        <source>view name</source>
        <translation>имя вида</translation>
    </message>
    <message>
        <source>pin info</source>
        <translation>о выводах</translation>
    </message>
    <message>
        <source>Select Macro</source>
        <translation>Выбор макроса</translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation>Макрос Maskwerk</translation>
    </message>
    <message>
        <source>imported Symbol</source>
        <translation>Импортированный символ</translation>
    </message>
    <message>
        <source>Only a part of the component could be read. Storing it would lose the rest.</source>
        <translation>Удалось прочитать только часть компонента. При сохранении остальное будет потеряно.</translation>
    </message>
    <message>
        <source>- please choose -</source>
        <translation>- выберите -</translation>
    </message>
    <message>
        <source>The component needs a name.</source>
        <translation>Компоненту нужно имя.</translation>
    </message>
    <message>
        <source>The library is read-only. To keep the component, choose a library of your own.</source>
        <translation>Библиотека доступна только для чтения. Чтобы сохранить компонент, выберите собственную библиотеку.</translation>
    </message>
    <message>
        <source>Until then, the changes are lost when the program ends.</source>
        <translation>До тех пор изменения теряются при завершении программы.</translation>
    </message>
    <message>
        <source>This component came with a file. In a library of yours it runs macros, which can do whatever you can do:
%1
Keep them?</source>
        <translation>Этот компонент пришёл с файлом. В вашей библиотеке он выполняет макросы, которым доступно всё, что доступно вам:
%1
Оставить их?</translation>
    </message>
    <message>
        <source>Replace the component &quot;%1&quot; by &quot;%2&quot;, also where it is placed? &quot;New Component&quot; keeps both.</source>
        <translation>Заменить компонент «%1» на «%2», в том числе там, где он размещён? «Новый компонент» сохраняет оба.</translation>
    </message>
</context>
<context>
    <name>editParameterDialog</name>
    <message>
        <source>parameter edit</source>
        <translation>правка параметров</translation>
    </message>
    <message>
        <source>show hidden parameters</source>
        <translation>показывать скрытые параметры</translation>
    </message>
    <message>
        <source>Ok</source>
        <translation>OK</translation>
    </message>
</context>
<context>
    <name>editTechnologyLayerDialog</name>
    <message>
        <source>Technology Layer</source>
        <translation>Технологический слой</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>Слой</translation>
    </message>
    <message>
        <source>Layer Type</source>
        <translation>Вид слоя</translation>
    </message>
    <message>
        <source>Via</source>
        <translation>Переход</translation>
    </message>
    <message>
        <source>Conductor</source>
        <translation>Проводник</translation>
    </message>
    <message>
        <source>square via</source>
        <translation>квадратный переход</translation>
    </message>
    <message>
        <source>square / round</source>
        <translation>квадратный / круглый</translation>
    </message>
    <message>
        <source>round via</source>
        <translation>круглый переход</translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation>общий переход
(соединяет все слои,
без d)</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
    <message>
        <source>same level as</source>
        <translation>тот же уровень, что у</translation>
    </message>
    <message>
        <source>For layers with the labels or pins of a conductor: they belong to it, and vias reach it as before.</source>
        <translation>Для слоёв с надписями или выводами проводника: они относятся к нему, а переходные отверстия достигают его, как и прежде.</translation>
    </message>
</context>
<context>
    <name>electromask</name>
    <message>
        <source>use ascii encoding</source>
        <translation>кодировка ASCII</translation>
    </message>
    <message>
        <source>Lengths are rounded to whole micrometres, angles to tenths of a degree.</source>
        <translation>Длины округлены до целых микрометров, углы — до десятых долей градуса.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Файл повреждён.</translation>
    </message>
    <message>
        <source>Open of Electromask-File</source>
        <translation>Открытие файла Electromask</translation>
    </message>
    <message>
        <source>Import of Electromask-File</source>
        <translation>Импорт файла Electromask</translation>
    </message>
    <message>
        <source>Update with Electromask-File</source>
        <translation>Обновление из файла Electromask</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Не удаётся открыть файл: %1</translation>
    </message>
    <message>
        <source>layer information cannot be stored</source>
        <translation>сведения о слоях нельзя сохранить</translation>
    </message>
    <message>
        <source>non rectangular shape ignored</source>
        <translation>непрямоугольная фигура пропущена</translation>
    </message>
    <message>
        <source>Shape(s) smaller than half a micrometre got the size 0.</source>
        <translation>Фигуры меньше половины микрометра получили размер 0.</translation>
    </message>
    <message>
        <source>Save of Electromask-File</source>
        <translation>Сохранение файла Electromask</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
</context>
<context>
    <name>eps</name>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>Массив слишком велик для файла, данные потеряны!</translation>
    </message>
    <message>
        <source>arrays with more than 1500 elements may cause problems with some tools</source>
        <translation>массивы более чем из 1500 элементов могут вызвать сбои в некоторых программах</translation>
    </message>
    <message>
        <source>The picture has %1 x %2 mm only. Setup &gt; Fileformat &gt; (E)PS can scale it.</source>
        <translation>Изображение имеет только %1 x %2 мм. Его можно увеличить в Настройки &gt; Форматы файлов &gt; (E)PS.</translation>
    </message>
    <message>
        <source>Save of PostScript-File</source>
        <translation>Сохранение файла PostScript</translation>
    </message>
    <message>
        <source>Save of EPS-File</source>
        <translation>Сохранение файла EPS</translation>
    </message>
    <message>
        <source>Open of EPS-File</source>
        <translation>Открытие файла EPS</translation>
    </message>
    <message>
        <source>Import of EPS-File</source>
        <translation>Импорт файла EPS</translation>
    </message>
    <message>
        <source>Update with EPS-File</source>
        <translation>Обновление из файла EPS</translation>
    </message>
    <message>
        <source>EPS/PS file can not be loaded!</source>
        <translation>Файлы EPS/PS загрузить нельзя!</translation>
    </message>
</context>
<context>
    <name>errorreport</name>
    <message>
        <source>with fatal errors</source>
        <translation>с неустранимыми ошибками</translation>
    </message>
    <message>
        <source>with errors</source>
        <translation>с ошибками</translation>
    </message>
    <message>
        <source>with strong warnings</source>
        <translation>с серьёзными предупреждениями</translation>
    </message>
    <message>
        <source>with warnings</source>
        <translation>с предупреждениями</translation>
    </message>
    <message>
        <source>with informations</source>
        <translation>с замечаниями</translation>
    </message>
    <message>
        <source>Fatal errors:</source>
        <translation>Неустранимые ошибки:</translation>
    </message>
    <message>
        <source>Errors:</source>
        <translation>Ошибки:</translation>
    </message>
    <message>
        <source>Strong warnings:</source>
        <translation>Серьёзные предупреждения:</translation>
    </message>
    <message>
        <source>Warnings:</source>
        <translation>Предупреждения:</translation>
    </message>
    <message>
        <source>Informations:</source>
        <translation>Замечания:</translation>
    </message>
    <message>
        <source>Aborted. </source>
        <translation>Прервано. </translation>
    </message>
    <message>
        <source>File cannot be created.</source>
        <translation>Не удаётся создать файл.</translation>
    </message>
    <message>
        <source>Unknown problem with File.</source>
        <translation>Неизвестная проблема с файлом.</translation>
    </message>
    <message>
        <source>File is not writable.</source>
        <translation>Файл защищён от записи.</translation>
    </message>
    <message>
        <source>File does not exist.</source>
        <translation>Файл не существует.</translation>
    </message>
    <message>
        <source>Cannot open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>File is not a valid File.</source>
        <translation>Это недопустимый файл.</translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation>Выполняется прерывание.</translation>
    </message>
</context>
<context>
    <name>extractionModule</name>
    <message>
        <source>Air</source>
        <translation>Воздух</translation>
    </message>
    <message>
        <source>Add the selected shapes as conductors first.</source>
        <translation>Сначала добавьте выбранные фигуры как проводники.</translation>
    </message>
    <message>
        <source>component not found</source>
        <translation>компонент не найден</translation>
    </message>
    <message>
        <source>no extraction info for component</source>
        <translation>нет сведений об экстракции компонента</translation>
    </message>
    <message>
        <source>unknown extraction method</source>
        <translation>неизвестный метод экстракции</translation>
    </message>
    <message>
        <source>The netlist tool is busy. Please try again.</source>
        <translation>Инструмент нетлистов занят. Попробуйте ещё раз.</translation>
    </message>
    <message>
        <source>Devices may be missing: a part of the layers could not be combined.</source>
        <translation>Некоторых приборов может не быть: часть слоёв не удалось объединить.</translation>
    </message>
    <message>
        <source>Devices may be missing: a resistor is too fine for its size.</source>
        <translation>Некоторых приборов может не хватать: резистор слишком тонок для своего размера.</translation>
    </message>
    <message>
        <source>Devices may be missing: contacts lie on no technology layer.</source>
        <translation>Некоторых приборов может не хватать: контакты не лежат ни на одном технологическом слое.</translation>
    </message>
    <message>
        <source>The shape has strips or gaps that are too fine for its size.</source>
        <translation>Полосы или зазоры фигуры слишком тонкие для её размера.</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>Экстракция</translation>
    </message>
    <message>
        <source>Gold</source>
        <translation>Золото</translation>
    </message>
    <message>
        <source>Silver</source>
        <translation>Серебро</translation>
    </message>
    <message>
        <source>Copper</source>
        <translation>Медь</translation>
    </message>
    <message>
        <source>Aluminium</source>
        <translation>Алюминий</translation>
    </message>
    <message>
        <source>Tungsten</source>
        <translation>Вольфрам</translation>
    </message>
    <message>
        <source>Choose a shape and its two contacts first.</source>
        <translation>Сначала выберите фигуру и два её контакта.</translation>
    </message>
    <message>
        <source>The result is wrong: the elements are too large for the gaps. Choose a finer calculation.</source>
        <translation>Результат неверен: элементы слишком велики для зазоров. Выберите более точный расчёт.</translation>
    </message>
    <message>
        <source>There is no result: conductors touch, or the elements are too large for the gaps.</source>
        <translation>Результата нет: проводники соприкасаются, или элементы слишком велики для зазоров.</translation>
    </message>
    <message>
        <source>The devices lack a pin: the component has no port &quot;%1&quot;.</source>
        <translation>У приборов нет вывода: у компонента нет порта &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>The devices lack a value: the component has no parameter &quot;%1&quot;.</source>
        <translation>У приборов нет значения: у компонента нет параметра &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>No device was found: there is no layer &quot;%1&quot;.</source>
        <translation>Приборы не найдены: нет слоя &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>No device was found.</source>
        <translation>Приборы не найдены.</translation>
    </message>
    <message>
        <source>Devices may be missing: a gate has a bend or a branch.</source>
        <translation>Могут отсутствовать приборы: затвор имеет изгиб или ответвление.</translation>
    </message>
    <message>
        <source>The devices have an open pin: the method doesn&apos;t connect &quot;%1&quot;.</source>
        <translation>У приборов остался свободный вывод: метод не подключает &quot;%1&quot;.</translation>
    </message>
    <message>
        <source>%1 devices of this kind were placed before.</source>
        <translation>Приборов этого вида уже размещено: %1.</translation>
    </message>
    <message>
        <source>1 device of this kind was placed before.</source>
        <translation>1 прибор этого вида уже размещён.</translation>
    </message>
    <message>
        <source>The cell %1 has its own devices of this kind: those of %2 count.</source>
        <translation>В ячейке %1 есть свои приборы этого вида: учитываются приборы %2.</translation>
    </message>
    <message>
        <source>Earlier devices deleted: %1.</source>
        <translation>Прежние приборы удалены: %1.</translation>
    </message>
    <message>
        <source>Not found again, but still there: %1.</source>
        <translation>Не найдены снова, но оставлены: %1.</translation>
    </message>
    <message>
        <source>Devices may be missing: the layer &quot;%1&quot; is a conductor, and joins contacts.</source>
        <translation>Некоторых приборов может не хватать: слой &quot;%1&quot; — проводник и соединяет контакты.</translation>
    </message>
    <message>
        <source>Only paths are wires: the other shapes on the layer %1 are taken for vias.</source>
        <translation>Проводами считаются только дорожки: другие фигуры слоя %1 принимаются за переходы.</translation>
    </message>
    <message>
        <source>extract again, the layout has other devices now: %1</source>
        <translation>извлечь ещё раз, в топологии теперь другие приборы: %1</translation>
    </message>
    <message>
        <source>shapes of different cells make other devices: %1 (extract in %2)</source>
        <translation>фигуры разных ячеек образуют другие приборы: %1 (извлечь в %2)</translation>
    </message>
    <message>
        <source>other shapes change placed devices: %1</source>
        <translation>другие фигуры меняют размещённые приборы: %1</translation>
    </message>
    <message>
        <source>placed devices make no transistor, check wells and diffusion: %1</source>
        <translation>размещённые приборы не образуют транзистор, проверьте карманы и диффузию: %1</translation>
    </message>
    <message>
        <source>(Transistors without a device, which conduct nothing: %1)</source>
        <translation>(Транзисторы без прибора, которые ничего не проводят: %1)</translation>
    </message>
    <message>
        <source>Devices not searched for again: there is no layer &quot;%1&quot;</source>
        <translation>Приборы не искались заново: нет слоя &quot;%1&quot;</translation>
    </message>
    <message>
        <source>Devices not searched for again: there is no extraction method for %1</source>
        <translation>Приборы не искались заново: нет метода экстракции для %1</translation>
    </message>
</context>
<context>
    <name>extractionWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Форма</translation>
    </message>
    <message>
        <source>Resistance</source>
        <translation>Сопротивление</translation>
    </message>
    <message>
        <source>shape</source>
        <translation>фигура</translation>
    </message>
    <message>
        <source>material</source>
        <translation>материал</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>толщина</translation>
    </message>
    <message>
        <source>calculation</source>
        <translation>расчёт</translation>
    </message>
    <message>
        <source>coarse</source>
        <translation>грубо</translation>
    </message>
    <message>
        <source>fine</source>
        <translation>точно</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Справка</translation>
    </message>
    <message>
        <source>resistance</source>
        <translation>сопротивление</translation>
    </message>
    <message>
        <source>Capacitance</source>
        <translation>Ёмкость</translation>
    </message>
    <message>
        <source>conductors</source>
        <translation>проводники</translation>
    </message>
    <message>
        <source>elements</source>
        <translation>элементы</translation>
    </message>
    <message>
        <source>discretization</source>
        <translation>разбиение</translation>
    </message>
    <message>
        <source>method</source>
        <translation>метод</translation>
    </message>
    <message>
        <source>capacitance in</source>
        <translation>ёмкость в</translation>
    </message>
    <message>
        <source>Inductance</source>
        <translation>Индуктивность</translation>
    </message>
    <message>
        <source>frequency</source>
        <translation>частота</translation>
    </message>
    <message>
        <source>segments</source>
        <translation>отрезки</translation>
    </message>
    <message>
        <source>inductance in</source>
        <translation>индуктивность в</translation>
    </message>
    <message>
        <source>(coupling factor has no unit)</source>
        <translation>(коэффициент связи без единицы)</translation>
    </message>
    <message>
        <source>Devices</source>
        <translation>Приборы</translation>
    </message>
    <message>
        <source>tools</source>
        <translation>инструменты</translation>
    </message>
</context>
<context>
    <name>fileFailure</name>
    <message>
        <source>The memory is full.</source>
        <translation>Память заполнена.</translation>
    </message>
</context>
<context>
    <name>fileSet</name>
    <message>
        <source>%1 other file(s) are replaced already.</source>
        <translation>Другие файлы (%1) уже заменены.</translation>
    </message>
    <message>
        <source>Outdated file(s) of an earlier save</source>
        <translation>Устаревшие файлы прежнего сохранения</translation>
    </message>
</context>
<context>
    <name>fileWrite</name>
    <message>
        <source>zlib compression init error %1</source>
        <translation>ошибка %1 при запуске сжатия zlib</translation>
    </message>
    <message>
        <source>zlib compression error %1</source>
        <translation>ошибка %1 сжатия zlib</translation>
    </message>
</context>
<context>
    <name>filedialog</name>
    <message>
        <source>supported Formats</source>
        <translation>Возможные форматы</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Все файлы</translation>
    </message>
    <message>
        <source>Open</source>
        <translation>Открыть</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>Сохранить</translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation>%1 уже существует.
Заменить?</translation>
    </message>
    <message>
        <source>This is no picture format: %1</source>
        <translation>Это не формат изображения: %1</translation>
    </message>
</context>
<context>
    <name>fileformatPage</name>
    <message>
        <source>Save regular polygon with more than 8 points as circle.</source>
        <translation>Сохранять правильные многоугольники с числом точек больше 8 как окружности.</translation>
    </message>
    <message>
        <source>Add top cell reference at global scope</source>
        <translation>Добавить ссылку на верхнюю ячейку на общем уровне</translation>
    </message>
    <message>
        <source>DXF units</source>
        <translation>единицы DXF</translation>
    </message>
    <message>
        <source>end of line</source>
        <translation>конец строки</translation>
    </message>
    <message>
        <source>scaling</source>
        <translation>масштаб</translation>
    </message>
    <message>
        <source>maximal number of points for polygon and path elements</source>
        <translation>наибольшее число точек многоугольников и дорожек</translation>
    </message>
    <message>
        <source>multi xy records for unlimited points per polygon (not part of GDS standard). 
If false, polygons are split.</source>
        <translation>несколько записей XY для многоугольников с любым числом точек (вне стандарта GDS).
Иначе многоугольники делятся.</translation>
    </message>
    <message>
        <source>store layer names (not part of GDS standard)</source>
        <translation>сохранять имена слоёв (вне стандарта GDS)</translation>
    </message>
    <message>
        <source>Pad saved files to a length of N*2048 
(required for some tape storages)</source>
        <translation>Дополнять файлы до длины N*2048
(нужно некоторым лентам)</translation>
    </message>
    <message>
        <source>box elements are saved as polygons</source>
        <translation>сохранять прямоугольники как многоугольники</translation>
    </message>
    <message>
        <source>path elements are saved as polygons</source>
        <translation>сохранять дорожки как многоугольники</translation>
    </message>
    <message>
        <source>text elements are saved as polygons</source>
        <translation>сохранять тексты как многоугольники</translation>
    </message>
    <message>
        <source>size for scale independent text (0 to ignore)</source>
        <translation>размер текстов без масштаба (0 — не учитывать)</translation>
    </message>
    <message>
        <source>map layer on open/save</source>
        <translation>переназначать слои при открытии и сохранении</translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation>Управление слоями</translation>
    </message>
    <message>
        <source>auto map layer/datatype</source>
        <translation>назначать слои и типы автоматически</translation>
    </message>
    <message>
        <source>only save enabled layers</source>
        <translation>сохранять только включённые слои</translation>
    </message>
    <message>
        <source>validate stored files and calculate checksum</source>
        <translation>проверять сохранённые файлы и считать контрольную сумму</translation>
    </message>
    <message>
        <source>add bounding box of library cells to layer</source>
        <translation>добавлять рамку библиотечных ячеек на слой</translation>
    </message>
    <message>
        <source>Save: use Ctrapezoids</source>
        <translation>Сохранение: использовать Ctrapezoid</translation>
    </message>
    <message>
        <source>Save: use Trapezoids</source>
        <translation>Сохранение: использовать Trapezoid</translation>
    </message>
    <message>
        <source>Save: use Compressed Blocks</source>
        <translation>Сохранение: использовать сжатые блоки</translation>
    </message>
    <message>
        <source>oa</source>
        <translation>oa</translation>
    </message>
    <message>
        <source>plug in</source>
        <translation>модуль</translation>
    </message>
    <message>
        <source>Changes will take effect after a restart!</source>
        <translation>Изменения вступят в силу после перезапуска!</translation>
    </message>
    <message>
        <source>tools</source>
        <translation>инструменты</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>пикс.</translation>
    </message>
    <message>
        <source>setup for all pixel formats like png, gif, jpg, ...</source>
        <translation>настройка всех растровых форматов: png, gif, jpg, ...</translation>
    </message>
    <message>
        <source>size per pixel/resolution</source>
        <translation>размер пикселя/разрешение</translation>
    </message>
    <message>
        <source>use userunits</source>
        <translation>в единицах пользователя</translation>
    </message>
    <message>
        <source>read from file</source>
        <translation>взять из файла</translation>
    </message>
    <message>
        <source>pixel per meter</source>
        <translation>пикселей на метр</translation>
    </message>
    <message>
        <source>DPI</source>
        <translation>DPI</translation>
    </message>
    <message>
        <source>method</source>
        <translation>метод</translation>
    </message>
    <message>
        <source>map colors to layers</source>
        <translation>цвета на слои</translation>
    </message>
    <message>
        <source>grey scale with dithering</source>
        <translation>оттенки серого с растром</translation>
    </message>
    <message>
        <source>method parameter</source>
        <translation>параметры метода</translation>
    </message>
    <message>
        <source>optimize layer colors, starting with layer</source>
        <translation>подбирать цвета слоёв, начиная со слоя</translation>
    </message>
    <message>
        <source>color resolution</source>
        <translation>глубина цвета</translation>
    </message>
    <message>
        <source>bit (lower values will result in a better performance)</source>
        <translation>бит (меньше — быстрее)</translation>
    </message>
    <message>
        <source>minimum shape size relative to pixel size</source>
        <translation>наименьший размер фигуры в пикселях</translation>
    </message>
    <message>
        <source>number of size steps</source>
        <translation>число ступеней размера</translation>
    </message>
    <message>
        <source>shapes for white</source>
        <translation>фигуры для белого</translation>
    </message>
    <message>
        <source>shapes for black</source>
        <translation>фигуры для чёрного</translation>
    </message>
    <message>
        <source>CR LF</source>
        <translation>CR LF</translation>
    </message>
    <message>
        <source>LF</source>
        <translation>LF</translation>
    </message>
    <message>
        <source>more...</source>
        <translation>ещё...</translation>
    </message>
    <message>
        <source>Lambda</source>
        <translation>Лямбда</translation>
    </message>
    <message>
        <source>field delimiter:</source>
        <translation>разделитель полей:</translation>
    </message>
    <message>
        <source>database units for load/save</source>
        <translation>единицы базы при загрузке и сохранении</translation>
    </message>
    <message>
        <source>Lambda in µm</source>
        <translation>Лямбда в мкм</translation>
    </message>
    <message>
        <source>Also in the open design, when it is saved. Undo brings them back.</source>
        <translation>Также в открытом проекте, когда он сохраняется. Отмена вернёт их.</translation>
    </message>
</context>
<context>
    <name>filegeneral</name>
    <message>
        <source>%1 shapes left out that cover next to nothing.</source>
        <translation>Пропущено фигур, которые почти ничего не покрывают: %1.</translation>
    </message>
    <message>
        <source>Save of Maskwerk-Bundle</source>
        <translation>Сохранение Maskwerk Bundle</translation>
    </message>
    <message>
        <source>Shapes were rounded to %1 nm, the unit of this design.</source>
        <translation>Фигуры округлены до %1 нм, единицы этого проекта.</translation>
    </message>
    <message>
        <source>The bundle could not be written. The layout is in %1</source>
        <translation>Не удалось записать Bundle. Топология лежит в %1</translation>
    </message>
    <message>
        <source>Load of Maskwerk-Bundle</source>
        <translation>Загрузка Maskwerk Bundle</translation>
    </message>
    <message>
        <source>File cannot be loaded. No valid macro!</source>
        <translation>Файл загрузить нельзя. Недопустимый макрос!</translation>
    </message>
    <message>
        <source>Generate Dump Macro</source>
        <translation>Создать макрос дампа</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Cellref(s) can not be resolved. Empty cell added.</source>
        <translation>Нет ячейки для ссылки. Добавлена пустая ячейка.</translation>
    </message>
    <message>
        <source>Cellref(s) can not be resolved. The cell of that name in the design is placed.</source>
        <translation>Нет ячейки для ссылки. Размещена ячейка проекта с этим именем.</translation>
    </message>
    <message>
        <source>Database units are different. Import is fitted.</source>
        <translation>Единицы базы различаются. Импорт пересчитан.</translation>
    </message>
    <message>
        <source>Database units are different. Precision is reduced!</source>
        <translation>Единицы базы различаются. Точность снижена!</translation>
    </message>
    <message>
        <source>Identical cell exists, cell not added</source>
        <translation>Такая же ячейка уже есть, ячейка не добавлена</translation>
    </message>
    <message>
        <source>Cell(s) updated.</source>
        <translation>Ячейки обновлены.</translation>
    </message>
    <message>
        <source>Cell(s) added.</source>
        <translation>Ячейки добавлены.</translation>
    </message>
    <message>
        <source>No cell of the file has the name of one in the design, nothing is updated.</source>
        <translation>Ни одна ячейка файла не называется как ячейка проекта, ничего не обновлено.</translation>
    </message>
    <message>
        <source>Cell(s) removed.</source>
        <translation>Ячейки удалены.</translation>
    </message>
    <message>
        <source>Nothing places these cells any more.</source>
        <translation>Эти ячейки больше нигде не размещены.</translation>
    </message>
    <message>
        <source>Old cells left: %1</source>
        <translation>Остались старые ячейки: %1</translation>
    </message>
    <message>
        <source>The file is a macro, which runs only in a window.</source>
        <translation>Файл — это макрос, который выполняется только в окне.</translation>
    </message>
    <message>
        <source>The layout beside it opens without one: %1</source>
        <translation>Топология рядом с ним открывается и без окна: %1</translation>
    </message>
    <message>
        <source>Layers of the file are hidden: Enable All Layers shows them.</source>
        <translation>Слои файла скрыты: «Включить все слои» покажет их.</translation>
    </message>
    <message>
        <source>Cells with new names, since the design has others of theirs: %1</source>
        <translation>Ячейки с новыми именами, так как в проекте есть другие с такими же: %1</translation>
    </message>
    <message>
        <source>New name</source>
        <translation>Новое имя</translation>
    </message>
    <message>
        <source>Choose &quot;map layer on open/save&quot; in Setup &gt; Fileformat, and open it again: the layers of the bundle have numbers of their own.</source>
        <translation>Включите &quot;переназначать слои при открытии и сохранении&quot; в Настройки &gt; Форматы файлов и откройте его снова: у слоёв этого пакета собственные номера.</translation>
    </message>
    <message>
        <source>The bundle needs %1 beside it.</source>
        <translation>Рядом с Bundle должен лежать файл %1.</translation>
    </message>
</context>
<context>
    <name>flatDialog</name>
    <message>
        <source>flat</source>
        <translation>развернуть</translation>
    </message>
    <message>
        <source>number of level</source>
        <translation>число уровней</translation>
    </message>
    <message>
        <source>all</source>
        <translation>все</translation>
    </message>
</context>
<context>
    <name>flatShapes</name>
    <message>
        <source>The design has too many shapes for a flat file.</source>
        <translation>В проекте слишком много фигур для плоского файла.</translation>
    </message>
</context>
<context>
    <name>formatHolds</name>
    <message>
        <source>Datatypes can not be saved in this format.</source>
        <translation>Типы данных нельзя сохранить в этом формате.</translation>
    </message>
    <message>
        <source>Properties can not be saved in this format.</source>
        <translation>Свойства нельзя сохранить в этом формате.</translation>
    </message>
    <message>
        <source>Round path ends can not be saved in this format.</source>
        <translation>Скруглённые концы дорожек нельзя сохранить в этом формате.</translation>
    </message>
    <message>
        <source>Texts can not be saved in this format.</source>
        <translation>Тексты нельзя сохранить в этом формате.</translation>
    </message>
    <message>
        <source>Text sizes can not be saved in this format.</source>
        <translation>Размеры текстов нельзя сохранить в этом формате.</translation>
    </message>
    <message>
        <source>Text angles can not be saved in this format.</source>
        <translation>Углы текстов нельзя сохранить в этом формате.</translation>
    </message>
    <message>
        <source>Mirrored texts can not be saved in this format.</source>
        <translation>Отражённые тексты нельзя сохранить в этом формате.</translation>
    </message>
    <message>
        <source>Text alignments can not be saved in this format.</source>
        <translation>Выравнивание текстов нельзя сохранить в этом формате.</translation>
    </message>
    <message>
        <source>Line breaks can not be saved in texts of this format.</source>
        <translation>Переносы строк нельзя сохранить в текстах этого формата.</translation>
    </message>
</context>
<context>
    <name>fractureDialog</name>
    <message>
        <source>Fracture</source>
        <translation>Разбить</translation>
    </message>
    <message>
        <source>type</source>
        <translation>тип</translation>
    </message>
    <message>
        <source>triangle</source>
        <translation>треугольник</translation>
    </message>
    <message>
        <source>box</source>
        <translation>прямоугольник</translation>
    </message>
    <message>
        <source>trapezoid</source>
        <translation>трапеция</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>gds</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation>фигура на отключённом слое не сохранена</translation>
    </message>
    <message>
        <source>Layer number too large for the file.</source>
        <translation>Номер слоя слишком велик для файла.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Файл повреждён.</translation>
    </message>
    <message>
        <source>unknown/unsupported record(s).</source>
        <translation>неизвестные/неподдерживаемые записи.</translation>
    </message>
    <message>
        <source>Invalid unit ignored.</source>
        <translation>Недопустимая единица пропущена.</translation>
    </message>
    <message>
        <source>Cell array with fractional steps, steps rounded.</source>
        <translation>Массив ячеек с дробным шагом, шаг округлён.</translation>
    </message>
    <message>
        <source>Cell array with fractional steps, single references made.</source>
        <translation>Массив ячеек с дробным шагом, созданы отдельные ссылки.</translation>
    </message>
    <message>
        <source>layer names read from file</source>
        <translation>имена слоёв прочитаны из файла</translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation>Файл пуст.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
    <message>
        <source>Open of GDSII-File</source>
        <translation>Открытие файла GDSII</translation>
    </message>
    <message>
        <source>Import of GDSII-File</source>
        <translation>Импорт файла GDSII</translation>
    </message>
    <message>
        <source>Update with GDSII-File</source>
        <translation>Обновление из файла GDSII</translation>
    </message>
    <message>
        <source>Open File</source>
        <translation>Открыть файл</translation>
    </message>
    <message>
        <source>File format cannot be opened in the layout window.</source>
        <translation>Этот формат файла нельзя открыть в окне топологии.</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Line with more values than a record can hold, values lost.</source>
        <translation>В строке больше значений, чем вмещает запись, значения потеряны.</translation>
    </message>
    <message>
        <source>Line that is no record, not written.</source>
        <translation>Строка не является записью, не записана.</translation>
    </message>
    <message>
        <source>Value that is no number or doesn&apos;t fit, written as 0.</source>
        <translation>Значение не является числом или не помещается, записан 0.</translation>
    </message>
    <message>
        <source>Save of GDS-File</source>
        <translation>Сохранение файла GDS</translation>
    </message>
    <message>
        <source>Texts stay texts in a bundle.</source>
        <translation>В Bundle тексты остаются текстами.</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>циклическая ссылка ячеек, сохранить нельзя</translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation>Сохранено элементов: %1.</translation>
    </message>
    <message>
        <source>validation ok</source>
        <translation>проверка пройдена</translation>
    </message>
    <message>
        <source>file validation error</source>
        <translation>ошибка проверки файла</translation>
    </message>
    <message>
        <source>checksum not stored</source>
        <translation>контрольная сумма не сохранена</translation>
    </message>
    <message>
        <source>Damaged element(s), data lost!</source>
        <translation>Повреждённые элементы, данные потеряны!</translation>
    </message>
    <message>
        <source>Properties are saved under a number, without their names.</source>
        <translation>Свойства сохраняются под номером, без своих имён.</translation>
    </message>
    <message>
        <source>Polygon splitting failed, data lost!</source>
        <translation>Многоугольник не удалось разделить, данные потеряны!</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>Массив слишком велик для файла, данные потеряны!</translation>
    </message>
    <message>
        <source>The old file stays: not all of the text can be written. Under another name, the rest is saved.</source>
        <translation>Старый файл остаётся: не весь текст можно записать. Под другим именем сохранится остальное.</translation>
    </message>
    <message>
        <source>New layers in the file: %1.</source>
        <translation>Новые слои в файле: %1.</translation>
    </message>
    <message>
        <source>Shapes with different datatypes lie on one layer. In Setup &gt; Fileformat, &quot;map layer on open/save&quot; and &quot;auto map layer/datatype&quot; part them.</source>
        <translation>Фигуры с разными типами данных лежат на одном слое. В Настройки &gt; Форматы файлов их разделяют &quot;переназначать слои при открытии и сохранении&quot; и &quot;назначать слои и типы автоматически&quot;.</translation>
    </message>
    <message>
        <source>Layers of the file lie on others, whose names DXF and CIF have.</source>
        <translation>Слои файла лежат на других слоях, имена которых получают DXF и CIF.</translation>
    </message>
    <message>
        <source>On %1 lie shapes of the drawing and of the mask.</source>
        <translation>На %1 лежат фигуры и чертежа, и фотошаблона.</translation>
    </message>
    <message>
        <source>Layers are saved under free numbers, since others have theirs: %1.</source>
        <translation>Слои сохраняются под свободными номерами, так как их номера заняты другими: %1.</translation>
    </message>
    <message>
        <source>The layer mapping makes one layer of several in the file: %1.</source>
        <translation>Из-за сопоставления слоёв несколько слоёв становятся в файле одним: %1.</translation>
    </message>
    <message>
        <source>The layers have the numbers of the program, since &quot;map layer on open/save&quot; is off for %1 in Setup &gt; Fileformat.</source>
        <translation>Слои имеют номера программы, так как для %1 в Настройки &gt; Форматы файлов выключено &quot;переназначать слои при открытии и сохранении&quot;.</translation>
    </message>
    <message>
        <source>Texts have become polygons, also in the open design. Undo brings them back.</source>
        <translation>Тексты стали многоугольниками, также в открытом проекте. Отмена вернёт их.</translation>
    </message>
</context>
<context>
    <name>gerber</name>
    <message>
        <source>No shapes: the file clears all that it draws.</source>
        <translation>Нет фигур: всё, что рисует файл, в нём же стёрто.</translation>
    </message>
    <message>
        <source>Each layer has a file of its own, such as %1.</source>
        <translation>У каждого слоя свой файл, например %1.</translation>
    </message>
    <message>
        <source>unsupported macro primitive</source>
        <translation>неподдерживаемый примитив макроса</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>Отсутствует конец файла.</translation>
    </message>
    <message>
        <source>Polarity is ignored</source>
        <translation>Полярность не учитывается</translation>
    </message>
    <message>
        <source>Rotation is ignored</source>
        <translation>Поворот не учитывается</translation>
    </message>
    <message>
        <source>Mirroring is ignored</source>
        <translation>Отражение не учитывается</translation>
    </message>
    <message>
        <source>Axis configuration not supported, please rotate and mirror by hand</source>
        <translation>Настройка осей не поддерживается, поверните и отразите вручную</translation>
    </message>
    <message>
        <source>Scaling not supported, please scale by hand</source>
        <translation>Масштаб не поддерживается, измените его вручную</translation>
    </message>
    <message>
        <source>Offset not supported, please move by hand</source>
        <translation>Смещение не поддерживается, переместите вручную</translation>
    </message>
    <message>
        <source>unsupported parameter</source>
        <translation>неподдерживаемый параметр</translation>
    </message>
    <message>
        <source>Too many repetitions, data lost!</source>
        <translation>Слишком много повторов, данные потеряны!</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>Файл повреждён!</translation>
    </message>
    <message>
        <source>Numbers with a decimal point are not supported.</source>
        <translation>Числа с десятичной точкой не поддерживаются.</translation>
    </message>
    <message>
        <source>D code expected</source>
        <translation>ожидается код D</translation>
    </message>
    <message>
        <source>unsupported G code</source>
        <translation>неподдерживаемый код G</translation>
    </message>
    <message>
        <source>unsupported aperture</source>
        <translation>неподдерживаемая апертура</translation>
    </message>
    <message>
        <source>undefined aperture</source>
        <translation>неопределённая апертура</translation>
    </message>
    <message>
        <source>Open of Gerber-File</source>
        <translation>Открытие файла Gerber</translation>
    </message>
    <message>
        <source>Import of Gerber-File</source>
        <translation>Импорт файла Gerber</translation>
    </message>
    <message>
        <source>Update with Gerber-File</source>
        <translation>Обновление из файла Gerber</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Не удаётся открыть файл: %1</translation>
    </message>
    <message>
        <source>The database unit is not above 0.</source>
        <translation>Единица базы не больше 0.</translation>
    </message>
    <message>
        <source>Paths must have a positive width to be saved in Gerber format.</source>
        <translation>Для сохранения в формате Gerber дорожки должны иметь положительную ширину.</translation>
    </message>
    <message>
        <source>Save of gerber-File</source>
        <translation>Сохранение файла Gerber</translation>
    </message>
    <message>
        <source>No hierarchy in Gerber, the current cell is flattened</source>
        <translation>В Gerber нет иерархии, текущая ячейка развёрнута</translation>
    </message>
    <message>
        <source>A percent sign is missing.</source>
        <translation>Отсутствует знак процента.</translation>
    </message>
    <message>
        <source>A cell may be of an earlier load of the file: remove it if so.</source>
        <translation>Ячейка может остаться от прежней загрузки файла: если это так, удалите её.</translation>
    </message>
</context>
<context>
    <name>gotoXYDialog</name>
    <message>
        <source>Goto XY</source>
        <translation>Перейти к XY</translation>
    </message>
    <message>
        <source>position</source>
        <translation>положение</translation>
    </message>
    <message>
        <source>Scale</source>
        <translation>Масштаб</translation>
    </message>
    <message>
        <source>How much of the design the shorter side of the window shows.</source>
        <translation>Столько проекта видно вдоль короткой стороны окна.</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>gridwidget</name>
    <message>
        <source>&quot;%1&quot; is no grid.</source>
        <translation>«%1» — не сетка.</translation>
    </message>
</context>
<context>
    <name>groupDialog</name>
    <message>
        <source>group</source>
        <translation>группа</translation>
    </message>
    <message>
        <source>group method</source>
        <translation>способ группировки</translation>
    </message>
    <message>
        <source>group simple:
just replace selection</source>
        <translation>простая группа:
только заменяет выбранное</translation>
    </message>
    <message>
        <source>group:
replace selection and checks
whether new created cell exists. (default)</source>
        <translation>группа:
заменяет выбранное и проверяет,
есть ли уже такая ячейка. (обычно)</translation>
    </message>
    <message>
        <source>group structure:
search if identical structure exists in
current cell and replace it.</source>
        <translation>группа структур:
ищет такую же структуру
в текущей ячейке и заменяет её.</translation>
    </message>
    <message>
        <source>group global
search if identical structure exists in
whole design and replace it.</source>
        <translation>общая группа:
ищет такую же структуру
во всём проекте и заменяет её.</translation>
    </message>
</context>
<context>
    <name>guiWorkThread</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Ошибка: идёт операция. Подождите!</translation>
    </message>
    <message>
        <source>main function exit code: </source>
        <translation>код завершения главной функции: </translation>
    </message>
    <message>
        <source>Aborted. What has changed is being taken back.</source>
        <translation>Прервано. Изменения отменяются.</translation>
    </message>
</context>
<context>
    <name>guiWorkThread2</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Ошибка: идёт операция. Подождите!</translation>
    </message>
</context>
<context>
    <name>guiWorkThread3</name>
    <message>
        <source>There are too many windows to open another one.</source>
        <translation>Открыто слишком много окон.</translation>
    </message>
</context>
<context>
    <name>importLibrary</name>
    <message>
        <source>Load Library</source>
        <translation>Загрузить библиотеку</translation>
    </message>
    <message>
        <source>all supported Libraries</source>
        <translation>все возможные библиотеки</translation>
    </message>
    <message>
        <source>Maskwerk Library</source>
        <translation>Библиотека Maskwerk</translation>
    </message>
    <message>
        <source>Alliance Library</source>
        <translation>Библиотека Alliance</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Все файлы</translation>
    </message>
</context>
<context>
    <name>importLibraryDialog</name>
    <message>
        <source>Additional Import Library</source>
        <translation>Дополнительная библиотека импорта</translation>
    </message>
</context>
<context>
    <name>layerDensityDialog</name>
    <message>
        <source>DRC Density</source>
        <translation>DRC плотность</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>count overlapping area only once</source>
        <translation>считать перекрытия один раз</translation>
    </message>
    <message>
        <source>density</source>
        <translation>плотность</translation>
    </message>
    <message>
        <source>calculation</source>
        <translation>расчёт</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>layerManager</name>
    <message>
        <source>cross section view
click and move to adjust</source>
        <translation>вид сечения
нажмите и ведите для настройки</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>color</source>
        <translation>цвет</translation>
    </message>
</context>
<context>
    <name>layerManagerDialog</name>
    <message>
        <source>Layer Manager</source>
        <translation>Управление слоями</translation>
    </message>
    <message>
        <source>enable</source>
        <translation>вкл.</translation>
    </message>
    <message>
        <source>num</source>
        <translation>№</translation>
    </message>
    <message>
        <source>name</source>
        <translation>имя</translation>
    </message>
    <message>
        <source>activate in setup to edit values</source>
        <translation>значения правятся после включения в настройках</translation>
    </message>
    <message>
        <source>GDS/OASIS mapping</source>
        <translation>привязка GDS/OASIS</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>color/preview</source>
        <translation>цвет/просмотр</translation>
    </message>
    <message>
        <source>set color</source>
        <translation>задать цвет</translation>
    </message>
    <message>
        <source>shortkey</source>
        <translation>клавиша</translation>
    </message>
    <message>
        <source>Layer Shortkey</source>
        <translation>Клавиша слоя</translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation>задать заливку</translation>
    </message>
    <message>
        <source>fill-styles</source>
        <translation>заливки</translation>
    </message>
    <message>
        <source>type</source>
        <translation>тип</translation>
    </message>
    <message>
        <source>via</source>
        <translation>переход</translation>
    </message>
    <message>
        <source>conductor</source>
        <translation>проводник</translation>
    </message>
    <message>
        <source>none/other</source>
        <translation>нет/другое</translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation>настройка 3D</translation>
    </message>
    <message>
        <source>up-level</source>
        <translation>уровень выше</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>толщина</translation>
    </message>
    <message>
        <source>down-level</source>
        <translation>уровень ниже</translation>
    </message>
    <message>
        <source>a</source>
        <translation>a</translation>
    </message>
    <message>
        <source>1</source>
        <translation>1</translation>
    </message>
    <message>
        <source>b</source>
        <translation>b</translation>
    </message>
    <message>
        <source>c</source>
        <translation>c</translation>
    </message>
    <message>
        <source>d</source>
        <translation>d</translation>
    </message>
    <message>
        <source>square via</source>
        <translation>квадратный переход</translation>
    </message>
    <message>
        <source>square / round</source>
        <translation>квадратный / круглый</translation>
    </message>
    <message>
        <source>round via</source>
        <translation>круглый переход</translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation>общий переход
(соединяет все слои,
без d)</translation>
    </message>
    <message>
        <source>3d view</source>
        <translation>вид 3D</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Справка</translation>
    </message>
</context>
<context>
    <name>layerSetupDialog</name>
    <message>
        <source>Layer Setup</source>
        <translation>Настройка слоёв</translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation>число показанных слоёв</translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation>скрывать неиспользуемые слои после загрузки</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>layerSetupWidget</name>
    <message>
        <source>Form</source>
        <translation>Форма</translation>
    </message>
    <message>
        <source>enable Layer</source>
        <translation>включить слой</translation>
    </message>
    <message>
        <source>Layer Number</source>
        <translation>Номер слоя</translation>
    </message>
    <message>
        <source>0</source>
        <translation>0</translation>
    </message>
    <message>
        <source>Layer Name</source>
        <translation>Имя слоя</translation>
    </message>
    <message>
        <source>GDS/OASIS layer mapping</source>
        <translation>назначение слоя GDS/OASIS</translation>
    </message>
    <message>
        <source>GDS/OASIS mapping for datatype</source>
        <translation>назначение типа данных GDS/OASIS</translation>
    </message>
    <message>
        <source>all</source>
        <translation>все</translation>
    </message>
</context>
<context>
    <name>layerTool</name>
    <message>
        <source>Layer</source>
        <translation>Слой</translation>
    </message>
    <message>
        <source>No layer has a key. Set one in the properties of a layer.</source>
        <translation>Ни у одного слоя нет клавиши. Задайте её в свойствах слоя.</translation>
    </message>
    <message>
        <source>Press the key of a layer. Escape ends this.</source>
        <translation>Нажмите клавишу слоя. Escape завершает выбор.</translation>
    </message>
    <message>
        <source>Layer keys need the layer list: see the menu Layer.</source>
        <translation>Клавишам слоёв нужен список слоёв: см. меню «Слой».</translation>
    </message>
</context>
<context>
    <name>layerbutton</name>
    <message>
        <source>Active</source>
        <translation>Активный</translation>
    </message>
    <message>
        <source>Show</source>
        <translation>Показать</translation>
    </message>
    <message>
        <source>Hide</source>
        <translation>Скрыть</translation>
    </message>
    <message>
        <source>Hide Other</source>
        <translation>Скрыть другие</translation>
    </message>
    <message>
        <source>Show All</source>
        <translation>Показать все</translation>
    </message>
    <message>
        <source>Lock</source>
        <translation>Запереть</translation>
    </message>
    <message>
        <source>Unlock</source>
        <translation>Отпереть</translation>
    </message>
    <message>
        <source>Properties...</source>
        <translation>Свойства...</translation>
    </message>
    <message>
        <source>Properties for Layer </source>
        <translation>Свойства слоя </translation>
    </message>
</context>
<context>
    <name>layerproperties</name>
    <message>
        <source>enable layer</source>
        <translation>включить слой</translation>
    </message>
    <message>
        <source>color</source>
        <translation>цвет</translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation>отключить слой</translation>
    </message>
</context>
<context>
    <name>layerpropertiesdialog</name>
    <message>
        <source>Properties for Layer Nr. </source>
        <translation>Свойства слоя № </translation>
    </message>
    <message>
        <source>Layer-Name</source>
        <translation>Имя слоя</translation>
    </message>
    <message>
        <source>set name</source>
        <translation>задать имя</translation>
    </message>
    <message>
        <source>set color</source>
        <translation>задать цвет</translation>
    </message>
    <message>
        <source>Click to change color</source>
        <translation>Нажмите, чтобы изменить цвет</translation>
    </message>
    <message>
        <source>set state</source>
        <translation>задать состояние</translation>
    </message>
    <message>
        <source>state</source>
        <translation>состояние</translation>
    </message>
    <message>
        <source>active</source>
        <translation>активный</translation>
    </message>
    <message>
        <source>visible</source>
        <translation>видимый</translation>
    </message>
    <message>
        <source>hidden</source>
        <translation>скрытый</translation>
    </message>
    <message>
        <source>locked</source>
        <translation>заперт</translation>
    </message>
    <message>
        <source>Shortkey</source>
        <translation>Клавиша</translation>
    </message>
    <message>
        <source>none</source>
        <translation>нет</translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation>задать заливку</translation>
    </message>
    <message>
        <source>Fill-Styles</source>
        <translation>Заливки</translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation>настройка 3D</translation>
    </message>
    <message>
        <source>level</source>
        <translation>уровень</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>толщина</translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping</source>
        <translation>назначение GDSII/OASIS</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>GDSII/OASIS layer mapping</source>
        <translation>назначение слоя GDSII/OASIS</translation>
    </message>
    <message>
        <source>data type</source>
        <translation>тип данных</translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping for datatype</source>
        <translation>назначение типа данных GDSII/OASIS</translation>
    </message>
    <message>
        <source>all</source>
        <translation>все</translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation>отключить слой</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>layers</name>
    <message>
        <source>Generate Macro Technology File</source>
        <translation>Создать файл технологии</translation>
    </message>
    <message>
        <source>Generate 3D Setup Macro</source>
        <translation>Создать макрос настройки 3D</translation>
    </message>
</context>
<context>
    <name>layoutDesign</name>
    <message>
        <source>without %1, which looks like the markers of an earlier check</source>
        <translation>без %1: это похоже на пометки прежней проверки</translation>
    </message>
    <message>
        <source>without what could not be read of the file</source>
        <translation>без того, что не удалось прочитать из файла</translation>
    </message>
</context>
<context>
    <name>lef</name>
    <message>
        <source>can not process LAYER information</source>
        <translation>сведения LAYER нельзя обработать</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>Отсутствует конец файла.</translation>
    </message>
    <message>
        <source>can not process %1 information</source>
        <translation>сведения %1 нельзя обработать</translation>
    </message>
    <message>
        <source>Open of LEF-File</source>
        <translation>Открытие файла LEF</translation>
    </message>
    <message>
        <source>Import of LEF-File</source>
        <translation>Импорт файла LEF</translation>
    </message>
    <message>
        <source>Update with LEF-File</source>
        <translation>Обновление из файла LEF</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Файл повреждён.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
</context>
<context>
    <name>libDock</name>
    <message>
        <source>Components</source>
        <translation>Компоненты</translation>
    </message>
</context>
<context>
    <name>libWidget</name>
    <message>
        <source>new component</source>
        <translation>новый компонент</translation>
    </message>
</context>
<context>
    <name>libWidgetDialog</name>
    <message>
        <source>add library</source>
        <translation>добавить библиотеку</translation>
    </message>
    <message>
        <source>remove library</source>
        <translation>убрать библиотеку</translation>
    </message>
    <message>
        <source>new component</source>
        <translation>новый компонент</translation>
    </message>
    <message>
        <source>edit component</source>
        <translation>править компонент</translation>
    </message>
</context>
<context>
    <name>macro</name>
    <message>
        <source>Class element has no static member </source>
        <translation>У класса нет статического члена </translation>
    </message>
    <message>
        <source>A received macro can&apos;t name the design after a file that it hasn&apos;t opened: </source>
        <translation>Полученный макрос не может назвать проект по файлу, который он не открывал: </translation>
    </message>
    <message>
        <source>The schematic has changes that are not saved. It stays in place of </source>
        <translation>В схеме есть несохранённые изменения. Она остаётся вместо </translation>
    </message>
    <message>
        <source>Unknown parameter </source>
        <translation>Неизвестный параметр </translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>debug report</source>
        <translation>отчёт отладки</translation>
    </message>
    <message>
        <source>Keyword for Class drawingField expected</source>
        <translation>Ожидается ключевое слово класса drawingField</translation>
    </message>
    <message>
        <source>Can not write file </source>
        <translation>Не удаётся записать файл </translation>
    </message>
    <message>
        <source>Unknown type </source>
        <translation>Неизвестный тип </translation>
    </message>
    <message>
        <source>main function (&quot;int main(){...}&quot;) not found.</source>
        <translation>Главная функция (&quot;int main(){...}&quot;) не найдена.</translation>
    </message>
    <message>
        <source>Unknown identifier </source>
        <translation>Неизвестный идентификатор </translation>
    </message>
    <message>
        <source>A text that is no number counts as 0: </source>
        <translation>Текст, не являющийся числом, считается за 0: </translation>
    </message>
    <message>
        <source>&quot;%1&quot; is switched off in macros that are opened as files. If you trust this one, run it with &quot;Execute Macro&quot;.</source>
        <translation>«%1» отключено в макросах, открытых как файлы. Если вы доверяете этому макросу, запустите его командой «Выполнить макрос».</translation>
    </message>
    <message>
        <source>What this macro has done can&apos;t be undone.</source>
        <translation>Сделанное этим макросом нельзя отменить.</translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>Макрос ещё выполняется, прервать его?</translation>
    </message>
    <message>
        <source>Unexpected end of File/File not found.</source>
        <translation>Неожиданный конец файла/файл не найден.</translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation>Выполняется прерывание.</translation>
    </message>
    <message>
        <source>Macro completed.</source>
        <translation>Макрос выполнен.</translation>
    </message>
    <message>
        <source>row</source>
        <translation>строка</translation>
    </message>
    <message>
        <source>Filename expected.</source>
        <translation>Ожидается имя файла.</translation>
    </message>
    <message>
        <source>Compiler-Command is not supported.</source>
        <translation>Команда компилятора не поддерживается.</translation>
    </message>
    <message>
        <source>Cell can not be placed here: </source>
        <translation>Ячейку нельзя разместить здесь: </translation>
    </message>
    <message>
        <source>There is no layer of this name: </source>
        <translation>Нет слоя с таким именем: </translation>
    </message>
    <message>
        <source>What this macro has done on other sheets can&apos;t be undone.</source>
        <translation>То, что этот макрос сделал на других листах, нельзя отменить.</translation>
    </message>
    <message>
        <source>A box takes two corners or a closed rectangle.</source>
        <translation>Прямоугольник принимает два угла или замкнутый прямоугольный контур.</translation>
    </message>
    <message>
        <source>Only the program itself runs Python files.</source>
        <translation>Файлы Python выполняет только сама программа.</translation>
    </message>
    <message>
        <source>The points have no area: nothing is added. addBox() takes the two corners of a box.</source>
        <translation>Точки не образуют площади: ничего не добавлено. addBox() принимает два угла прямоугольника.</translation>
    </message>
    <message>
        <source>; expected.</source>
        <translation>Ожидается ;.</translation>
    </message>
    <message>
        <source>Components that came with a schematic run no macros.</source>
        <translation>Компоненты, пришедшие со схемой, не выполняют макросы.</translation>
    </message>
    <message>
        <source>The file of a callback isn&apos;t there.</source>
        <translation>Файл обратного вызова отсутствует.</translation>
    </message>
    <message>
        <source>The macros of this library run when you have opened it with &quot;Add Library&quot;.</source>
        <translation>Макросы этой библиотеки выполняются, когда вы открыли её командой «Добавить библиотеку».</translation>
    </message>
    <message>
        <source>Values that follow from others stay as they were.</source>
        <translation>Значения, зависящие от других, остаются прежними.</translation>
    </message>
    <message>
        <source>The macro of a layout needs a number such as 4.7u here.</source>
        <translation>Макросу топологии здесь нужно число, например 4.7u.</translation>
    </message>
    <message>
        <source>What the macro changes isn&apos;t in this cell.</source>
        <translation>В этой ячейке нет того, что изменяет макрос.</translation>
    </message>
</context>
<context>
    <name>macroPage</name>
    <message>
        <source>By default the program runs without any installation. However, to integrate macros into the main menu structure, you need to specify a folder that contains those macros. See macro documentation for details.</source>
        <translation>Программа работает без установки. Чтобы включить макросы в меню, укажите папку, где они лежат. Подробности в описании макросов.</translation>
    </message>
    <message>
        <source>macro directory</source>
        <translation>папка макросов</translation>
    </message>
    <message>
        <source>callback macros</source>
        <translation>макросы обратного вызова</translation>
    </message>
    <message>
        <source>set</source>
        <translation>задать</translation>
    </message>
    <message>
        <source>path</source>
        <translation>путь</translation>
    </message>
    <message>
        <source>(separate paths with :)</source>
        <translation>(пути разделяются знаком :)</translation>
    </message>
    <message>
        <source>autostart macro</source>
        <translation>макрос при запуске</translation>
    </message>
</context>
<context>
    <name>mainWindow</name>
    <message>
        <source>Help</source>
        <translation>Справка</translation>
    </message>
    <message>
        <source>There is no help page %1.</source>
        <translation>Страницы справки %1 нет.</translation>
    </message>
    <message>
        <source>Utilities</source>
        <translation>Инструменты</translation>
    </message>
    <message>
        <source>Macros</source>
        <translation>Макросы</translation>
    </message>
    <message>
        <source>Noname</source>
        <translation>Без имени</translation>
    </message>
    <message>
        <source>No help available.</source>
        <translation>Справки нет.</translation>
    </message>
    <message>
        <source>Main Menu</source>
        <translation>Главное меню</translation>
    </message>
    <message>
        <source>There are no release notes for this version.</source>
        <translation>Для этой версии нет примечаний.</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Debug</source>
        <translation>Отладка</translation>
    </message>
    <message>
        <source>Debug On/Off</source>
        <translation>Отладка вкл/выкл</translation>
    </message>
    <message>
        <source>Clean</source>
        <translation>Очистка</translation>
    </message>
    <message>
        <source>Cell Tools</source>
        <translation>Работа с ячейками</translation>
    </message>
    <message>
        <source>Circular Utilities</source>
        <translation>Круглые фигуры</translation>
    </message>
    <message>
        <source>Shape Utilities</source>
        <translation>Работа с фигурами</translation>
    </message>
    <message>
        <source>Adjust Utilities</source>
        <translation>Подгонка</translation>
    </message>
    <message>
        <source>Measurement Tools</source>
        <translation>Измерения</translation>
    </message>
    <message>
        <source>Boolean Tools</source>
        <translation>Логические операции</translation>
    </message>
    <message>
        <source>Snapping</source>
        <translation>Привязка</translation>
    </message>
    <message>
        <source>Convert Utilities</source>
        <translation>Преобразования</translation>
    </message>
    <message>
        <source>DRC Tools</source>
        <translation>Проверка DRC</translation>
    </message>
    <message>
        <source>Technology</source>
        <translation>Технология</translation>
    </message>
    <message>
        <source>Global Tools</source>
        <translation>Весь проект</translation>
    </message>
    <message>
        <source>Align Utilities</source>
        <translation>Выравнивание</translation>
    </message>
    <message>
        <source>Clipboard</source>
        <translation>Буфер обмена</translation>
    </message>
    <message>
        <source>3D View</source>
        <translation>Вид 3D</translation>
    </message>
    <message>
        <source>Barcodes</source>
        <translation>Штрихкоды</translation>
    </message>
    <message>
        <source>Layer Shortkeys</source>
        <translation>Клавиши слоёв</translation>
    </message>
    <message>
        <source>Layer Setup</source>
        <translation>Настройка слоёв</translation>
    </message>
    <message>
        <source>Special Select</source>
        <translation>Особый выбор</translation>
    </message>
    <message>
        <source>Netlist Tools</source>
        <translation>Нетлисты</translation>
    </message>
    <message>
        <source>Misc</source>
        <translation>Разное</translation>
    </message>
    <message>
        <source>Fine Select</source>
        <translation>Точный выбор</translation>
    </message>
    <message>
        <source>Edit In Place</source>
        <translation>Правка на месте</translation>
    </message>
    <message>
        <source>Shortcuts</source>
        <translation>Клавиши</translation>
    </message>
    <message>
        <source>Navigation Shortcuts</source>
        <translation>Клавиши перемещения</translation>
    </message>
    <message>
        <source>Group Shortcuts</source>
        <translation>Клавиши групп</translation>
    </message>
    <message>
        <source>Draw Shortcuts</source>
        <translation>Клавиши рисования</translation>
    </message>
    <message>
        <source>Zoom Shortcuts</source>
        <translation>Клавиши масштаба</translation>
    </message>
    <message>
        <source>Grid Shortcuts</source>
        <translation>Клавиши сетки</translation>
    </message>
    <message>
        <source>Shape Checks</source>
        <translation>Проверки фигур</translation>
    </message>
    <message>
        <source>Import/Export</source>
        <translation>Импорт/экспорт</translation>
    </message>
    <message>
        <source>The key %1 runs &quot;%2&quot; now, no longer &quot;%3&quot;.</source>
        <translation>Клавиша %1 теперь выполняет «%2», а не «%3».</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>Файлы</translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation>Перемещение по чертежу</translation>
    </message>
    <message>
        <source>File</source>
        <translation>Файл</translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation>Масштаб</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>Слой</translation>
    </message>
    <message>
        <source>Drawing Tools</source>
        <translation>Рисование</translation>
    </message>
    <message>
        <source>Select Tools</source>
        <translation>Выбор элементов</translation>
    </message>
    <message>
        <source>Grid Tools</source>
        <translation>Сетка</translation>
    </message>
    <message>
        <source>Select</source>
        <translation>Выбор</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>Ячейка</translation>
    </message>
    <message>
        <source>Draw</source>
        <translation>Рисование</translation>
    </message>
    <message>
        <source>Edit Tools</source>
        <translation>Правка</translation>
    </message>
    <message>
        <source>Select Tools 2</source>
        <translation>Выбор элементов 2</translation>
    </message>
    <message>
        <source>Snap Tools</source>
        <translation>Привязка</translation>
    </message>
    <message>
        <source>Cell Tools 2</source>
        <translation>Ячейки 2</translation>
    </message>
    <message>
        <source>Barcode Tools</source>
        <translation>Штрихкоды</translation>
    </message>
    <message>
        <source>Macro Tools</source>
        <translation>Макросы</translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation>Командная строка</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>Найти</translation>
    </message>
</context>
<context>
    <name>mapLayerDialog</name>
    <message>
        <source>map layer</source>
        <translation>переназначить слои</translation>
    </message>
    <message>
        <source>from</source>
        <translation>с</translation>
    </message>
    <message>
        <source>to</source>
        <translation>на</translation>
    </message>
    <message>
        <source>unused</source>
        <translation>не используется</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>mebes</name>
    <message>
        <source>Open of MEBES-File</source>
        <translation>Открытие файла MEBES</translation>
    </message>
    <message>
        <source>Import of MEBES-File</source>
        <translation>Импорт файла MEBES</translation>
    </message>
    <message>
        <source>Update with MEBES-File</source>
        <translation>Обновление из файла MEBES</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Файл повреждён.</translation>
    </message>
    <message>
        <source>unknown/unsupported command</source>
        <translation>неизвестная/неподдерживаемая команда</translation>
    </message>
    <message>
        <source>Pattern outside of the folder ignored.</source>
        <translation>Файл рисунка вне папки пропущен.</translation>
    </message>
    <message>
        <source>Process of MEBES-Job-File</source>
        <translation>Обработка файла задания MEBES</translation>
    </message>
    <message>
        <source>MEBES-Job-File import is still under development, please report any problem.</source>
        <translation>Импорт файлов заданий MEBES ещё в разработке, сообщайте о любых проблемах.</translation>
    </message>
    <message>
        <source>File not found, try</source>
        <translation>Файл не найден, пробуем</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Не удаётся открыть файл: %1</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation>Недопустимая единица.</translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation>Повторение не помещается в память.</translation>
    </message>
</context>
<context>
    <name>miscPage</name>
    <message>
        <source>show report</source>
        <translation>показывать отчёт</translation>
    </message>
    <message>
        <source>always</source>
        <translation>всегда</translation>
    </message>
    <message>
        <source>on information</source>
        <translation>при сведениях</translation>
    </message>
    <message>
        <source>on warnings</source>
        <translation>при предупреждениях</translation>
    </message>
    <message>
        <source>on strong warnings</source>
        <translation>при серьёзных предупреждениях</translation>
    </message>
    <message>
        <source>on errors</source>
        <translation>при ошибках</translation>
    </message>
    <message>
        <source>on fatal errors</source>
        <translation>при неустранимых ошибках</translation>
    </message>
    <message>
        <source>never</source>
        <translation>никогда</translation>
    </message>
    <message>
        <source>updates</source>
        <translation>обновления</translation>
    </message>
    <message>
        <source>regular check for updates</source>
        <translation>регулярно искать обновления</translation>
    </message>
    <message>
        <source>Without effect: there is no server to ask yet.</source>
        <translation>Не действует: сервера, который можно спросить, пока нет.</translation>
    </message>
</context>
<context>
    <name>modifyCornersDialog</name>
    <message>
        <source>Modify Corners</source>
        <translation>Изменить углы</translation>
    </message>
    <message>
        <source>angle</source>
        <translation>угол</translation>
    </message>
    <message>
        <source>type</source>
        <translation>тип</translation>
    </message>
    <message>
        <source>added area</source>
        <translation>добавленная площадь</translation>
    </message>
    <message>
        <source>square size</source>
        <translation>размер квадрата</translation>
    </message>
    <message>
        <source>ratio</source>
        <translation>отношение</translation>
    </message>
    <message>
        <source>chamfer</source>
        <translation>фаска</translation>
    </message>
    <message>
        <source>fillet round</source>
        <translation>скругление дугой</translation>
    </message>
    <message>
        <source>fillet bezier</source>
        <translation>скругление Безье</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>mouseHelp</name>
    <message>
        <source>Mouse Help</source>
        <translation>Справка мыши</translation>
    </message>
    <message>
        <source>Feature Search</source>
        <translation>Поиск функций</translation>
    </message>
</context>
<context>
    <name>mouseWidget</name>
    <message>
        <source>zoom</source>
        <translation>масштаб</translation>
    </message>
    <message>
        <source>scroll</source>
        <translation>прокрутка</translation>
    </message>
    <message>
        <source>context menu</source>
        <translation>контекстное меню</translation>
    </message>
    <message>
        <source>main-menu</source>
        <translation>главное меню</translation>
    </message>
    <message>
        <source>set subfunction</source>
        <translation>выбрать функцию</translation>
    </message>
    <message>
        <source>show menu</source>
        <translation>показать меню</translation>
    </message>
    <message>
        <source>place component</source>
        <translation>поставить компонент</translation>
    </message>
    <message>
        <source>component info</source>
        <translation>о компоненте</translation>
    </message>
    <message>
        <source>edit component</source>
        <translation>править компонент</translation>
    </message>
    <message>
        <source>make active</source>
        <translation>сделать активным</translation>
    </message>
    <message>
        <source>toggle visibility</source>
        <translation>видимость</translation>
    </message>
    <message>
        <source>hide all other
layers</source>
        <translation>скрыть другие
слои</translation>
    </message>
    <message>
        <source>show all layers</source>
        <translation>показать все слои</translation>
    </message>
    <message>
        <source>select layer</source>
        <translation>выбрать слой</translation>
    </message>
    <message>
        <source>edit properties</source>
        <translation>свойства</translation>
    </message>
    <message>
        <source>set select
edit mode</source>
        <translation>режим выбора
и правки</translation>
    </message>
    <message>
        <source>set box mode</source>
        <translation>прямоугольник</translation>
    </message>
    <message>
        <source>set path mode</source>
        <translation>дорожка</translation>
    </message>
    <message>
        <source>set polygon
mode</source>
        <translation>многоугольник</translation>
    </message>
    <message>
        <source>set cellref
mode</source>
        <translation>ссылка на
ячейку</translation>
    </message>
    <message>
        <source>set cellrefarray
mode</source>
        <translation>массив ячеек</translation>
    </message>
    <message>
        <source>set text mode</source>
        <translation>текст</translation>
    </message>
    <message>
        <source>set copy mode</source>
        <translation>копирование</translation>
    </message>
    <message>
        <source>set move mode</source>
        <translation>перемещение</translation>
    </message>
    <message>
        <source>set move single
point mode</source>
        <translation>перемещение
одной точки</translation>
    </message>
    <message>
        <source>move by</source>
        <translation>сдвинуть на</translation>
    </message>
    <message>
        <source>set rotate mode</source>
        <translation>поворот</translation>
    </message>
    <message>
        <source>set mirror mode</source>
        <translation>отражение</translation>
    </message>
    <message>
        <source>copy to layer</source>
        <translation>копировать на слой</translation>
    </message>
    <message>
        <source>move to layer</source>
        <translation>переместить на слой</translation>
    </message>
    <message>
        <source>merge</source>
        <translation>объединить</translation>
    </message>
    <message>
        <source>set cut mode</source>
        <translation>разрез</translation>
    </message>
    <message>
        <source>delete</source>
        <translation>удалить</translation>
    </message>
    <message>
        <source>set properties
mode</source>
        <translation>свойства</translation>
    </message>
    <message>
        <source>new drawing</source>
        <translation>новый чертёж</translation>
    </message>
    <message>
        <source>open file</source>
        <translation>открыть файл</translation>
    </message>
    <message>
        <source>attach file</source>
        <translation>присоединить файл</translation>
    </message>
    <message>
        <source>save file</source>
        <translation>сохранить файл</translation>
    </message>
    <message>
        <source>screenshot</source>
        <translation>снимок экрана</translation>
    </message>
    <message>
        <source>print</source>
        <translation>печать</translation>
    </message>
    <message>
        <source>what&apos;s this</source>
        <translation>что это?</translation>
    </message>
    <message>
        <source>point select</source>
        <translation>выбрать точки</translation>
    </message>
    <message>
        <source>form select</source>
        <translation>выбрать фигуры</translation>
    </message>
    <message>
        <source>cell select</source>
        <translation>выбрать ячейки</translation>
    </message>
    <message>
        <source>point deselect</source>
        <translation>снять выбор точек</translation>
    </message>
    <message>
        <source>form deselect</source>
        <translation>снять выбор фигур</translation>
    </message>
    <message>
        <source>cell deselect</source>
        <translation>снять выбор ячеек</translation>
    </message>
    <message>
        <source>select all</source>
        <translation>выбрать всё</translation>
    </message>
    <message>
        <source>select visible</source>
        <translation>выбрать видимое</translation>
    </message>
    <message>
        <source>deselect all</source>
        <translation>снять выбор</translation>
    </message>
    <message>
        <source>scroll up</source>
        <translation>вверх</translation>
    </message>
    <message>
        <source>scroll down</source>
        <translation>вниз</translation>
    </message>
    <message>
        <source>scroll left</source>
        <translation>влево</translation>
    </message>
    <message>
        <source>scroll right</source>
        <translation>вправо</translation>
    </message>
    <message>
        <source>zoom in</source>
        <translation>приблизить</translation>
    </message>
    <message>
        <source>zoom out</source>
        <translation>отдалить</translation>
    </message>
    <message>
        <source>zoom fit all</source>
        <translation>показать всё</translation>
    </message>
    <message>
        <source>zoom to 1:1</source>
        <translation>масштаб 1:1</translation>
    </message>
    <message>
        <source>set zoom mode</source>
        <translation>режим масштаба</translation>
    </message>
    <message>
        <source>set cell name</source>
        <translation>имя ячейки</translation>
    </message>
    <message>
        <source>new cell</source>
        <translation>новая ячейка</translation>
    </message>
    <message>
        <source>delete cell</source>
        <translation>удалить ячейку</translation>
    </message>
    <message>
        <source>ungroup</source>
        <translation>разгруппировать</translation>
    </message>
    <message>
        <source>group</source>
        <translation>группа</translation>
    </message>
    <message>
        <source>undo</source>
        <translation>отменить</translation>
    </message>
    <message>
        <source>redo</source>
        <translation>повторить</translation>
    </message>
    <message>
        <source>reduce grid</source>
        <translation>сетка мельче</translation>
    </message>
    <message>
        <source>increase grid</source>
        <translation>сетка крупнее</translation>
    </message>
    <message>
        <source>auto grid on</source>
        <translation>сетка автоматически</translation>
    </message>
    <message>
        <source>show/hide grid</source>
        <translation>сетка вкл/выкл</translation>
    </message>
    <message>
        <source>set circle mode</source>
        <translation>окружность</translation>
    </message>
    <message>
        <source>set sector mode</source>
        <translation>сектор</translation>
    </message>
    <message>
        <source>set arc mode</source>
        <translation>дуга</translation>
    </message>
    <message>
        <source>set spiral mode</source>
        <translation>спираль</translation>
    </message>
    <message>
        <source>remove small
edges</source>
        <translation>убрать
короткие рёбра</translation>
    </message>
    <message>
        <source>round elements</source>
        <translation>округлить элементы</translation>
    </message>
    <message>
        <source>set scale mode</source>
        <translation>масштабирование</translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation>изменить размер</translation>
    </message>
    <message>
        <source>calculate area</source>
        <translation>найти площадь</translation>
    </message>
    <message>
        <source>set ruler mode</source>
        <translation>линейка</translation>
    </message>
    <message>
        <source>Boolean: set active
layer to A</source>
        <translation>Логика: активный
слой в A</translation>
    </message>
    <message>
        <source>Boolean: set active
layer to B</source>
        <translation>Логика: активный
слой в B</translation>
    </message>
    <message>
        <source>Boolean: set
selection to A</source>
        <translation>Логика: выбор в A</translation>
    </message>
    <message>
        <source>Boolean: set
selection to B</source>
        <translation>Логика: выбор в B</translation>
    </message>
    <message>
        <source>A + B</source>
        <translation>A + B</translation>
    </message>
    <message>
        <source>A * B</source>
        <translation>A * B</translation>
    </message>
    <message>
        <source>A - B</source>
        <translation>A - B</translation>
    </message>
    <message>
        <source>B - A</source>
        <translation>B - A</translation>
    </message>
    <message>
        <source>A eor B</source>
        <translation>A eor B</translation>
    </message>
    <message>
        <source>A + B
</source>
        <translation>A + B
</translation>
    </message>
    <message>
        <source>with delete</source>
        <translation>с удалением</translation>
    </message>
    <message>
        <source>A * B
</source>
        <translation>A * B
</translation>
    </message>
    <message>
        <source>A - B
</source>
        <translation>A - B
</translation>
    </message>
    <message>
        <source>B - A
</source>
        <translation>B - A
</translation>
    </message>
    <message>
        <source>A eor B
</source>
        <translation>A eor B
</translation>
    </message>
    <message>
        <source>snap to grid</source>
        <translation>привязка к сетке</translation>
    </message>
    <message>
        <source>snap to line</source>
        <translation>привязка к линии</translation>
    </message>
    <message>
        <source>snap to middle
of line</source>
        <translation>привязка к
середине линии</translation>
    </message>
    <message>
        <source>snap to center</source>
        <translation>привязка к центру</translation>
    </message>
    <message>
        <source>snap to points</source>
        <translation>привязка к точкам</translation>
    </message>
    <message>
        <source>open setup
dialog</source>
        <translation>открыть
настройки</translation>
    </message>
    <message>
        <source>set bezier
2nd order mode</source>
        <translation>Безье
2-го порядка</translation>
    </message>
    <message>
        <source>set bezier
3rd order mode</source>
        <translation>Безье
3-го порядка</translation>
    </message>
    <message>
        <source>set polygon
arc mode</source>
        <translation>дуга-
многоугольник</translation>
    </message>
    <message>
        <source>save file as</source>
        <translation>сохранить как</translation>
    </message>
    <message>
        <source>update cells
with file</source>
        <translation>обновить ячейки
из файла</translation>
    </message>
    <message>
        <source>ungroup 1x</source>
        <translation>разгруппировать 1x</translation>
    </message>
    <message>
        <source>ungroup all</source>
        <translation>разгруппировать всё</translation>
    </message>
    <message>
        <source>select visible
path elements</source>
        <translation>выбрать видимые
дорожки</translation>
    </message>
    <message>
        <source>deselect all
path elements</source>
        <translation>снять выбор
дорожек</translation>
    </message>
    <message>
        <source>select visible
polygons</source>
        <translation>выбрать видимые
многоугольники</translation>
    </message>
    <message>
        <source>deselect all
polygons</source>
        <translation>снять выбор
многоугольников</translation>
    </message>
    <message>
        <source>select visible
box elements</source>
        <translation>выбрать видимые
прямоугольники</translation>
    </message>
    <message>
        <source>deselect all
box elements</source>
        <translation>снять выбор
прямоугольников</translation>
    </message>
    <message>
        <source>select visible
text elements</source>
        <translation>выбрать видимые
тексты</translation>
    </message>
    <message>
        <source>deselect all
text elements</source>
        <translation>снять выбор
текстов</translation>
    </message>
    <message>
        <source>convert
to polygon</source>
        <translation>в многоугольник</translation>
    </message>
    <message>
        <source>convert
to box</source>
        <translation>в прямоугольник</translation>
    </message>
    <message>
        <source>deselect
active layer</source>
        <translation>снять выбор
активного слоя</translation>
    </message>
    <message>
        <source>select
active layer</source>
        <translation>выбрать
активный слой</translation>
    </message>
    <message>
        <source>show drc
window</source>
        <translation>показать
окно DRC</translation>
    </message>
    <message>
        <source>clear
violations</source>
        <translation>очистить
нарушения</translation>
    </message>
    <message>
        <source>load
violations</source>
        <translation>загрузить
нарушения</translation>
    </message>
    <message>
        <source>save
violations</source>
        <translation>сохранить
нарушения</translation>
    </message>
    <message>
        <source>set DRC
region</source>
        <translation>область DRC</translation>
    </message>
    <message>
        <source>min/max
violation view</source>
        <translation>показ
нарушений</translation>
    </message>
    <message>
        <source>drc: set
error layer</source>
        <translation>DRC: слой
ошибок</translation>
    </message>
    <message>
        <source>drc: show
report</source>
        <translation>DRC: отчёт</translation>
    </message>
    <message>
        <source>drc: min
distance</source>
        <translation>DRC: мин.
расстояние</translation>
    </message>
    <message>
        <source>drc: inside</source>
        <translation>DRC: внутри</translation>
    </message>
    <message>
        <source>drc: no
element</source>
        <translation>DRC: нет
элементов</translation>
    </message>
    <message>
        <source>drc: no path</source>
        <translation>DRC: нет дорожек</translation>
    </message>
    <message>
        <source>drc: no holes</source>
        <translation>DRC: без отверстий</translation>
    </message>
    <message>
        <source>drc: notches</source>
        <translation>DRC: выемки</translation>
    </message>
    <message>
        <source>drc: angles</source>
        <translation>DRC: углы</translation>
    </message>
    <message>
        <source>drc: dimension</source>
        <translation>DRC: размеры</translation>
    </message>
    <message>
        <source>drc: area</source>
        <translation>DRC: площадь</translation>
    </message>
    <message>
        <source>drc: perimeter</source>
        <translation>DRC: периметр</translation>
    </message>
    <message>
        <source>drc: no box</source>
        <translation>DRC: нет
прямоугольников</translation>
    </message>
    <message>
        <source>drc: no text</source>
        <translation>DRC: нет текстов</translation>
    </message>
    <message>
        <source>drc: no
polygon</source>
        <translation>DRC: нет
многоугольников</translation>
    </message>
    <message>
        <source>drc: min size</source>
        <translation>DRC: мин. размер</translation>
    </message>
    <message>
        <source>drc: min
overlap</source>
        <translation>DRC: мин.
перекрытие</translation>
    </message>
    <message>
        <source>drc: layer
combination</source>
        <translation>DRC: сочетание
слоёв</translation>
    </message>
    <message>
        <source>set angle mode</source>
        <translation>режим угла</translation>
    </message>
    <message>
        <source>reload macros</source>
        <translation>обновить макросы</translation>
    </message>
    <message>
        <source>start macro
recording</source>
        <translation>начать запись
макроса</translation>
    </message>
    <message>
        <source>stop macro
recording</source>
        <translation>остановить запись
макроса</translation>
    </message>
    <message>
        <source>edit macro</source>
        <translation>править макрос</translation>
    </message>
    <message>
        <source>copy current
cell</source>
        <translation>копировать
текущую ячейку</translation>
    </message>
    <message>
        <source>extract
cell</source>
        <translation>извлечь
ячейку</translation>
    </message>
    <message>
        <source>extract
layer</source>
        <translation>извлечь
слой</translation>
    </message>
    <message>
        <source>snap to
intersections</source>
        <translation>привязка к
пересечениям</translation>
    </message>
    <message>
        <source>drc: overlapping
elements</source>
        <translation>DRC: перекрытие
элементов</translation>
    </message>
    <message>
        <source>invert
selection</source>
        <translation>обратить
выбор</translation>
    </message>
    <message>
        <source>convert
to circle</source>
        <translation>в окружность</translation>
    </message>
    <message>
        <source>layer
manager</source>
        <translation>управление
слоями</translation>
    </message>
    <message>
        <source>set insert
point mode</source>
        <translation>вставка точек</translation>
    </message>
    <message>
        <source>hide layers unused
in the design</source>
        <translation>скрыть лишние
слои (проект)</translation>
    </message>
    <message>
        <source>hide layers unused
in the cell</source>
        <translation>скрыть лишние
слои (ячейка)</translation>
    </message>
    <message>
        <source>disable
unused layers</source>
        <translation>отключить
лишние слои</translation>
    </message>
    <message>
        <source>enable all
layers</source>
        <translation>включить
все слои</translation>
    </message>
    <message>
        <source>disable all
layers</source>
        <translation>отключить
все слои</translation>
    </message>
    <message>
        <source>reset
layers</source>
        <translation>сбросить
слои</translation>
    </message>
    <message>
        <source>go to XY</source>
        <translation>перейти к XY</translation>
    </message>
    <message>
        <source>cross
section</source>
        <translation>сечение</translation>
    </message>
    <message>
        <source>convert
to path</source>
        <translation>в дорожку</translation>
    </message>
    <message>
        <source>zoom fit
selection</source>
        <translation>показать
выбранное</translation>
    </message>
    <message>
        <source>boolean
on layers</source>
        <translation>логика
на слое</translation>
    </message>
    <message>
        <source>set X move
mode</source>
        <translation>перемещение
по X</translation>
    </message>
    <message>
        <source>move edge</source>
        <translation>переместить ребро</translation>
    </message>
    <message>
        <source>background
to front</source>
        <translation>фон на
передний план</translation>
    </message>
    <message>
        <source>set Y move
mode</source>
        <translation>перемещение
по Y</translation>
    </message>
    <message>
        <source>set circle
from box mode</source>
        <translation>окружность
в квадрате</translation>
    </message>
    <message>
        <source>set fit circle
mode</source>
        <translation>вписать
окружность</translation>
    </message>
    <message>
        <source>set center x
mode</source>
        <translation>центрировать
по X</translation>
    </message>
    <message>
        <source>set center
mode</source>
        <translation>центрировать</translation>
    </message>
    <message>
        <source>set center y
mode</source>
        <translation>центрировать
по Y</translation>
    </message>
    <message>
        <source>set align
center x mode</source>
        <translation>выровнять
по центру X</translation>
    </message>
    <message>
        <source>set align
center mode</source>
        <translation>выровнять
по центру</translation>
    </message>
    <message>
        <source>set align
center y mode</source>
        <translation>выровнять
по центру Y</translation>
    </message>
    <message>
        <source>set align
value mode</source>
        <translation>выровнять
по значению</translation>
    </message>
    <message>
        <source>set align
left mode</source>
        <translation>выровнять
влево</translation>
    </message>
    <message>
        <source>set align
right mode</source>
        <translation>выровнять
вправо</translation>
    </message>
    <message>
        <source>set align
top mode</source>
        <translation>выровнять
вверх</translation>
    </message>
    <message>
        <source>set align
bottom mode</source>
        <translation>выровнять
вниз</translation>
    </message>
    <message>
        <source>strip unneeded</source>
        <translation>убрать лишнее</translation>
    </message>
    <message>
        <source>copy to
clipboard</source>
        <translation>копировать
в буфер</translation>
    </message>
    <message>
        <source>paste from
clipboard</source>
        <translation>вставить
из буфера</translation>
    </message>
    <message>
        <source>drc: minimum
element distance</source>
        <translation>DRC: мин. расст.
элементов</translation>
    </message>
    <message>
        <source>all elements
in 3D</source>
        <translation>все элементы
в 3D</translation>
    </message>
    <message>
        <source>selected
elements in 3D</source>
        <translation>выбранные
элементы в 3D</translation>
    </message>
    <message>
        <source>automatic all
elements in 3D</source>
        <translation>все элементы в 3D
автоматически</translation>
    </message>
    <message>
        <source>3D view off</source>
        <translation>вид 3D выключен</translation>
    </message>
    <message>
        <source>export
3D view</source>
        <translation>экспорт
вида 3D</translation>
    </message>
    <message>
        <source>save 3D
view setup</source>
        <translation>сохранить
настройку 3D</translation>
    </message>
    <message>
        <source>execute a
macro</source>
        <translation>выполнить
макрос</translation>
    </message>
    <message>
        <source>setup
3D view</source>
        <translation>настроить
вид 3D</translation>
    </message>
    <message>
        <source>rotate 3D view</source>
        <translation>повернуть вид 3D</translation>
    </message>
    <message>
        <source>zoom 3D view</source>
        <translation>масштаб вида 3D</translation>
    </message>
    <message>
        <source>scroll 3D view</source>
        <translation>сдвинуть вид 3D</translation>
    </message>
    <message>
        <source>3D menu</source>
        <translation>меню 3D</translation>
    </message>
    <message>
        <source>set length mode</source>
        <translation>режим длины</translation>
    </message>
    <message>
        <source>set length element
mode</source>
        <translation>длина элемента</translation>
    </message>
    <message>
        <source>select a cell
to show</source>
        <translation>выбрать ячейку
для показа</translation>
    </message>
    <message>
        <source>enter grid</source>
        <translation>ввести сетку</translation>
    </message>
    <message>
        <source>enter command</source>
        <translation>ввести команду</translation>
    </message>
    <message>
        <source>rotate
X axis</source>
        <translation>поворот
вокруг X</translation>
    </message>
    <message>
        <source>rotate
Y axis</source>
        <translation>поворот
вокруг Y</translation>
    </message>
    <message>
        <source>rotate
Z axis</source>
        <translation>поворот
вокруг Z</translation>
    </message>
    <message>
        <source>drc: only
circle</source>
        <translation>DRC: только
окружности</translation>
    </message>
    <message>
        <source>drc: only
rectangle</source>
        <translation>DRC: только
прямоугольники</translation>
    </message>
    <message>
        <source>drc: no circle</source>
        <translation>DRC: нет окружностей</translation>
    </message>
    <message>
        <source>drc: on grid</source>
        <translation>DRC: по сетке</translation>
    </message>
    <message>
        <source>drc: min distance
or overlap</source>
        <translation>DRC: мин. расст.
или перекрытие</translation>
    </message>
    <message>
        <source>drc: enclosure</source>
        <translation>DRC: охват</translation>
    </message>
    <message>
        <source>drc: overlap
distance</source>
        <translation>DRC: расстояние
перекрытия</translation>
    </message>
    <message>
        <source>select cell
to view</source>
        <translation>выбрать ячейку
для просмотра</translation>
    </message>
    <message>
        <source>set element
size mode</source>
        <translation>размер элемента</translation>
    </message>
    <message>
        <source>close
design</source>
        <translation>закрыть
проект</translation>
    </message>
    <message>
        <source>snap
shapes</source>
        <translation>привязать
фигуры</translation>
    </message>
    <message>
        <source>set active
layer by key</source>
        <translation>активный слой
клавишей</translation>
    </message>
    <message>
        <source>toggle layer
by shortkey</source>
        <translation>видимость слоя
клавишей</translation>
    </message>
    <message>
        <source>hide layer
by shortkey</source>
        <translation>скрыть слой
клавишей</translation>
    </message>
    <message>
        <source>all layers
visible</source>
        <translation>показать
все слои</translation>
    </message>
    <message>
        <source>Show Help</source>
        <translation>Показать справку</translation>
    </message>
    <message>
        <source>technology
macro</source>
        <translation>макрос
технологии</translation>
    </message>
    <message>
        <source>next layout</source>
        <translation>следующий чертёж</translation>
    </message>
    <message>
        <source>generate
view macro</source>
        <translation>создать
макрос вида</translation>
    </message>
    <message>
        <source>set
user units</source>
        <translation>единицы
пользователя</translation>
    </message>
    <message>
        <source>simple group</source>
        <translation>простая группа</translation>
    </message>
    <message>
        <source>global group</source>
        <translation>общая группа</translation>
    </message>
    <message>
        <source>structure
group</source>
        <translation>группа
структур</translation>
    </message>
    <message>
        <source>cell up</source>
        <translation>ячейка выше</translation>
    </message>
    <message>
        <source>strip identical
elements</source>
        <translation>убрать одинаковые
элементы</translation>
    </message>
    <message>
        <source>load netlist</source>
        <translation>загрузить нетлист</translation>
    </message>
    <message>
        <source>save netlist</source>
        <translation>сохранить нетлист</translation>
    </message>
    <message>
        <source>add library</source>
        <translation>добавить библиотеку</translation>
    </message>
    <message>
        <source>remove library</source>
        <translation>убрать библиотеку</translation>
    </message>
    <message>
        <source>rebuild
library/netlist</source>
        <translation>перестроить
с библиотекой</translation>
    </message>
    <message>
        <source>remove selected
technology layer</source>
        <translation>убрать
технолог. слой</translation>
    </message>
    <message>
        <source>add new
technology layer</source>
        <translation>добавить
технолог. слой</translation>
    </message>
    <message>
        <source>technology
layer down</source>
        <translation>технолог. слой
ниже</translation>
    </message>
    <message>
        <source>technology
layer up</source>
        <translation>технолог. слой
выше</translation>
    </message>
    <message>
        <source>show
connections</source>
        <translation>показать
соединения</translation>
    </message>
    <message>
        <source>crop sharp
angles</source>
        <translation>срезать
острые углы</translation>
    </message>
    <message>
        <source>punch with
selection</source>
        <translation>вырубить
по выбору</translation>
    </message>
    <message>
        <source>set route
mode</source>
        <translation>режим
трассировки</translation>
    </message>
    <message>
        <source>route
adjust</source>
        <translation>подгонка
трассы</translation>
    </message>
    <message>
        <source>route 45°</source>
        <translation>трасса 45°</translation>
    </message>
    <message>
        <source>route 90°</source>
        <translation>трасса 90°</translation>
    </message>
    <message>
        <source>route fine</source>
        <translation>точная трасса</translation>
    </message>
    <message>
        <source>set node
mode</source>
        <translation>режим узлов</translation>
    </message>
    <message>
        <source>build connections
+ extract netlist</source>
        <translation>соединения и
нетлист</translation>
    </message>
    <message>
        <source>extract netlist</source>
        <translation>извлечь нетлист</translation>
    </message>
    <message>
        <source>save generated
netlist</source>
        <translation>сохранить извлеч.
нетлист</translation>
    </message>
    <message>
        <source>LVS
(schematic)</source>
        <translation>LVS
(схема)</translation>
    </message>
    <message>
        <source>compare
cell</source>
        <translation>сравнить
ячейку</translation>
    </message>
    <message>
        <source>convert
to mesh</source>
        <translation>в сетку полос</translation>
    </message>
    <message>
        <source>crop with
selection</source>
        <translation>обрезать
по выбору</translation>
    </message>
    <message>
        <source>modify
corners</source>
        <translation>изменить
углы</translation>
    </message>
    <message>
        <source>set cell
origin mode</source>
        <translation>начало ячейки</translation>
    </message>
    <message>
        <source>closed path
to polygon</source>
        <translation>замкн. дорожку в
многоугольник</translation>
    </message>
    <message>
        <source>merge selection
to active layer</source>
        <translation>объединить на
активный слой</translation>
    </message>
    <message>
        <source>sort layer
by number</source>
        <translation>слои
по номеру</translation>
    </message>
    <message>
        <source>sort layer
by name</source>
        <translation>слои
по имени</translation>
    </message>
    <message>
        <source>sort layer
by 3d level</source>
        <translation>слои
по высоте 3D</translation>
    </message>
    <message>
        <source>display layer
as block</source>
        <translation>слои
блоком</translation>
    </message>
    <message>
        <source>display layer
as list</source>
        <translation>слои
списком</translation>
    </message>
    <message>
        <source>previous cell</source>
        <translation>предыдущая ячейка</translation>
    </message>
    <message>
        <source>strip empty
cells</source>
        <translation>убрать
пустые ячейки</translation>
    </message>
    <message>
        <source>select cell
by name</source>
        <translation>выбрать ячейку
по имени</translation>
    </message>
    <message>
        <source>remove
cell arrays</source>
        <translation>разобрать
массивы ячеек</translation>
    </message>
    <message>
        <source>set
background</source>
        <translation>задать
фон</translation>
    </message>
    <message>
        <source>clear current
background</source>
        <translation>убрать
текущий фон</translation>
    </message>
    <message>
        <source>clear all
backgrounds</source>
        <translation>убрать
весь фон</translation>
    </message>
    <message>
        <source>place
background</source>
        <translation>разместить
фон</translation>
    </message>
    <message>
        <source>center
background</source>
        <translation>центрировать
фон</translation>
    </message>
    <message>
        <source>set
color</source>
        <translation>задать
цвет</translation>
    </message>
    <message>
        <source>choose
color</source>
        <translation>взять
цвет</translation>
    </message>
    <message>
        <source>preview
color</source>
        <translation>просмотр
цвета</translation>
    </message>
    <message>
        <source>remove not
orthogonal cellrefs</source>
        <translation>убрать неорто-
гональные ячейки</translation>
    </message>
    <message>
        <source>remove scaled
cellrefs</source>
        <translation>убрать ссылки
с масштабом</translation>
    </message>
    <message>
        <source>barcode
code39</source>
        <translation>штрихкод
Code 39</translation>
    </message>
    <message>
        <source>barcode
code39mod43</source>
        <translation>штрихкод
Code 39 Mod 43</translation>
    </message>
    <message>
        <source>barcode
code128</source>
        <translation>штрихкод
Code 128</translation>
    </message>
    <message>
        <source>barcode
code128A</source>
        <translation>штрихкод
Code 128 A</translation>
    </message>
    <message>
        <source>barcode
code128B</source>
        <translation>штрихкод
Code 128 B</translation>
    </message>
    <message>
        <source>barcode
code128C</source>
        <translation>штрихкод
Code 128 C</translation>
    </message>
    <message>
        <source>barcode
datamatrix</source>
        <translation>штрихкод
Datamatrix</translation>
    </message>
    <message>
        <source>paint details
level 5</source>
        <translation>подробность:
уровень 5</translation>
    </message>
    <message>
        <source>paint details
level 4</source>
        <translation>подробность:
уровень 4</translation>
    </message>
    <message>
        <source>paint details
level 3</source>
        <translation>подробность:
уровень 3</translation>
    </message>
    <message>
        <source>paint details
level 2</source>
        <translation>подробность:
уровень 2</translation>
    </message>
    <message>
        <source>paint details
level 1</source>
        <translation>подробность:
уровень 1</translation>
    </message>
    <message>
        <source>paint details
all</source>
        <translation>подробность:
всё</translation>
    </message>
    <message>
        <source>paint details
auto</source>
        <translation>подробность:
автоматически</translation>
    </message>
    <message>
        <source>open
schematic</source>
        <translation>открыть
схему</translation>
    </message>
    <message>
        <source>open
layout</source>
        <translation>открыть
топологию</translation>
    </message>
    <message>
        <source>set bus
mode</source>
        <translation>шина</translation>
    </message>
    <message>
        <source>delete sheet</source>
        <translation>удалить лист</translation>
    </message>
    <message>
        <source>set sheet
name</source>
        <translation>имя листа</translation>
    </message>
    <message>
        <source>new sheet</source>
        <translation>новый лист</translation>
    </message>
    <message>
        <source>set text
mode</source>
        <translation>текст</translation>
    </message>
    <message>
        <source>set arc
mode</source>
        <translation>дуга</translation>
    </message>
    <message>
        <source>set circle
mode</source>
        <translation>окружность</translation>
    </message>
    <message>
        <source>set rect
mode</source>
        <translation>прямоугольник</translation>
    </message>
    <message>
        <source>set line
mode</source>
        <translation>линия</translation>
    </message>
    <message>
        <source>set busport
mode</source>
        <translation>порт шины</translation>
    </message>
    <message>
        <source>set port
mode</source>
        <translation>порт</translation>
    </message>
    <message>
        <source>set label
mode</source>
        <translation>подпись</translation>
    </message>
    <message>
        <source>set wire
mode</source>
        <translation>провод</translation>
    </message>
    <message>
        <source>remove
library</source>
        <translation>убрать
библиотеку</translation>
    </message>
    <message>
        <source>new component</source>
        <translation>новый компонент</translation>
    </message>
    <message>
        <source>edit
component</source>
        <translation>править
компонент</translation>
    </message>
    <message>
        <source>select
library</source>
        <translation>выбрать
библиотеку</translation>
    </message>
    <message>
        <source>set ground
mode</source>
        <translation>земля</translation>
    </message>
    <message>
        <source>set default
color</source>
        <translation>цвет
по умолчанию</translation>
    </message>
    <message>
        <source>edit
item</source>
        <translation>править
объект</translation>
    </message>
    <message>
        <source>copy to
layout</source>
        <translation>копировать
в топологию</translation>
    </message>
    <message>
        <source>use as
component</source>
        <translation>использовать
как компонент</translation>
    </message>
    <message>
        <source>zoom full</source>
        <translation>показать всё</translation>
    </message>
    <message>
        <source>update file</source>
        <translation>обновить из файла</translation>
    </message>
    <message>
        <source>execute</source>
        <translation>выполнить</translation>
    </message>
    <message>
        <source>create/register
OpenAccess lib</source>
        <translation>библиотека
OpenAccess</translation>
    </message>
    <message>
        <source>set working
library</source>
        <translation>рабочая
библиотека</translation>
    </message>
    <message>
        <source>read
layer.map</source>
        <translation>прочитать
layer.map</translation>
    </message>
    <message>
        <source>about
OpenAccess</source>
        <translation>об OpenAccess</translation>
    </message>
    <message>
        <source>load OpenAccess
netlist</source>
        <translation>загрузить
нетлист OA</translation>
    </message>
    <message>
        <source>OpenAccess
view open</source>
        <translation>открыть вид
OpenAccess</translation>
    </message>
    <message>
        <source>OpenAccess
cell info</source>
        <translation>ячейка OpenAccess:
сведения</translation>
    </message>
    <message>
        <source>add OpenAccess
library</source>
        <translation>добавить библ. OA</translation>
    </message>
    <message>
        <source>toggle display
text</source>
        <translation>показ текстов</translation>
    </message>
    <message>
        <source>toggle display
cell refs</source>
        <translation>показ ссылок</translation>
    </message>
    <message>
        <source>auto placement
background</source>
        <translation>разместить фон
автоматически</translation>
    </message>
    <message>
        <source>background
show all</source>
        <translation>показать
весь фон</translation>
    </message>
    <message>
        <source>background
show all in cell</source>
        <translation>показать весь фон
в ячейке</translation>
    </message>
    <message>
        <source>background
hide all</source>
        <translation>скрыть
весь фон</translation>
    </message>
    <message>
        <source>background
show</source>
        <translation>показать
фон</translation>
    </message>
    <message>
        <source>background
show in cell</source>
        <translation>показать фон
в ячейке</translation>
    </message>
    <message>
        <source>background
hide</source>
        <translation>скрыть
фон</translation>
    </message>
    <message>
        <source>component
info</source>
        <translation>о компоненте</translation>
    </message>
    <message>
        <source>flat with
dialog</source>
        <translation>развернуть
с параметрами</translation>
    </message>
    <message>
        <source>group with
dialog</source>
        <translation>группировать
с параметрами</translation>
    </message>
    <message>
        <source>RLC-extraction</source>
        <translation>экстракция RLC</translation>
    </message>
    <message>
        <source>Attributes</source>
        <translation>Атрибуты</translation>
    </message>
    <message>
        <source>More Options</source>
        <translation>Дополнительно</translation>
    </message>
    <message>
        <source>drc: density</source>
        <translation>DRC: плотность</translation>
    </message>
    <message>
        <source>remove
overlap</source>
        <translation>убрать
перекрытия</translation>
    </message>
    <message>
        <source>drc: self
intersection</source>
        <translation>DRC: само-
пересечение</translation>
    </message>
    <message>
        <source>convert to lines</source>
        <translation>в линии</translation>
    </message>
    <message>
        <source>separate layer</source>
        <translation>отделить слой</translation>
    </message>
    <message>
        <source>delete layer</source>
        <translation>удалить слой</translation>
    </message>
    <message>
        <source>delete text</source>
        <translation>удалить тексты</translation>
    </message>
    <message>
        <source>no zero width</source>
        <translation>без нулевой ширины</translation>
    </message>
    <message>
        <source>library manager</source>
        <translation>библиотеки</translation>
    </message>
    <message>
        <source>set place
mode</source>
        <translation>режим
размещения</translation>
    </message>
    <message>
        <source>surround view
on/off</source>
        <translation>окружение
вкл/выкл</translation>
    </message>
    <message>
        <source>current view
in 3D</source>
        <translation>текущий вид
в 3D</translation>
    </message>
    <message>
        <source>import
layer settings</source>
        <translation>импорт настроек
слоёв</translation>
    </message>
    <message>
        <source>import
component</source>
        <translation>импорт
компонента</translation>
    </message>
    <message>
        <source>barcode
QR-code</source>
        <translation>штрихкод
QR</translation>
    </message>
    <message>
        <source>fracture
selection</source>
        <translation>разбить
выбранное</translation>
    </message>
    <message>
        <source>clear DRC
errors</source>
        <translation>очистить
ошибки DRC</translation>
    </message>
    <message>
        <source>drc: width
dependent distance</source>
        <translation>DRC: расстояние
по ширине</translation>
    </message>
    <message>
        <source>review/edit
technology layer</source>
        <translation>смотреть/править
технолог. слой</translation>
    </message>
    <message>
        <source>edit netlist</source>
        <translation>править нетлист</translation>
    </message>
    <message>
        <source>LVS
(loaded netlist)</source>
        <translation>LVS
(загруж. нетлист)</translation>
    </message>
    <message>
        <source>extract
component</source>
        <translation>извлечь
компонент</translation>
    </message>
    <message>
        <source>extract component
manually</source>
        <translation>извлечь компонент
вручную</translation>
    </message>
    <message>
        <source>delete extracted
devices</source>
        <translation>удалить извлеч.
приборы</translation>
    </message>
    <message>
        <source>delete all
device infos</source>
        <translation>удалить сведения
о приборах</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>Найти образец</translation>
    </message>
    <message>
        <source>delete zero
width paths</source>
        <translation>удалить дорожки
нулевой ширины</translation>
    </message>
    <message>
        <source>open
text editor</source>
        <translation>открыть редактор
текста</translation>
    </message>
    <message>
        <source>remove violations
on a no-DRC layer</source>
        <translation>убрать нарушения
вне DRC</translation>
    </message>
    <message>
        <source>size layer</source>
        <translation>изменить размер слоя</translation>
    </message>
    <message>
        <source>automatic
routing</source>
        <translation>автоматическая
трассировка</translation>
    </message>
    <message>
        <source>automatic
placement</source>
        <translation>автоматическое
размещение</translation>
    </message>
    <message>
        <source>barcode
micro QR-code</source>
        <translation>штрихкод
микро-QR</translation>
    </message>
    <message>
        <source>layer density</source>
        <translation>плотность слоя</translation>
    </message>
    <message>
        <source>insert slots</source>
        <translation>вставить щели</translation>
    </message>
    <message>
        <source>separate holes</source>
        <translation>отделить отверстия</translation>
    </message>
    <message>
        <source>fill to density</source>
        <translation>заполнить
до плотности</translation>
    </message>
    <message>
        <source>select labeled
shapes</source>
        <translation>выбрать подписан.
фигуры</translation>
    </message>
    <message>
        <source>select element</source>
        <translation>выбрать элемент</translation>
    </message>
    <message>
        <source>select elements
in window</source>
        <translation>выбрать элементы
в окне</translation>
    </message>
    <message>
        <source>add element
to selection</source>
        <translation>добавить элемент
к выбору</translation>
    </message>
    <message>
        <source>add window
to selection</source>
        <translation>добавить окно
к выбору</translation>
    </message>
    <message>
        <source>double click
start Edit in Place</source>
        <translation>двойной щелчок:
правка на месте</translation>
    </message>
    <message>
        <source>double click
cell above</source>
        <translation>двойной щелчок:
ячейка выше</translation>
    </message>
    <message>
        <source>double click
properties</source>
        <translation>двойной щелчок:
свойства</translation>
    </message>
    <message>
        <source>source point</source>
        <translation>исходная точка</translation>
    </message>
    <message>
        <source>destination
point</source>
        <translation>конечная точка</translation>
    </message>
    <message>
        <source>copy</source>
        <translation>копировать</translation>
    </message>
    <message>
        <source>move</source>
        <translation>переместить</translation>
    </message>
    <message>
        <source>add selected
shapes</source>
        <translation>добавить
выбранные фигуры</translation>
    </message>
    <message>
        <source>subtract
selected shapes</source>
        <translation>вычесть
выбранные фигуры</translation>
    </message>
    <message>
        <source>point %1</source>
        <translation>%1-я точка</translation>
    </message>
    <message>
        <source>end mode</source>
        <translation>закончить режим</translation>
    </message>
    <message>
        <source>perpendicular
point</source>
        <translation>точка под
прямым углом</translation>
    </message>
    <message>
        <source>abort</source>
        <translation>прервать</translation>
    </message>
    <message>
        <source>clear last
point</source>
        <translation>убрать
последнюю точку</translation>
    </message>
    <message>
        <source>select single
form</source>
        <translation>выбрать одну
фигуру</translation>
    </message>
    <message>
        <source>select only this
form</source>
        <translation>заменить выбор
одной фигурой</translation>
    </message>
    <message>
        <source>select forms
partly in window</source>
        <translation>фигуры, задетые
окном</translation>
    </message>
    <message>
        <source>select forms
wholly in window</source>
        <translation>фигуры внутри
окна</translation>
    </message>
    <message>
        <source>select only forms
partly in window</source>
        <translation>заменить: задетые
окном</translation>
    </message>
    <message>
        <source>select only forms
wholly in window</source>
        <translation>заменить: внутри
окна</translation>
    </message>
    <message>
        <source>deselect single
form</source>
        <translation>снять выбор
одной фигуры</translation>
    </message>
    <message>
        <source>deselect forms
partly in window</source>
        <translation>снять выбор:
задетые окном</translation>
    </message>
    <message>
        <source>deselect forms
wholly in window</source>
        <translation>снять выбор:
внутри окна</translation>
    </message>
    <message>
        <source>select all except
single form</source>
        <translation>все, кроме
одной фигуры</translation>
    </message>
    <message>
        <source>select all except
partly in window</source>
        <translation>все, кроме
задетых окном</translation>
    </message>
    <message>
        <source>select all except
wholly in window</source>
        <translation>все, кроме
внутри окна</translation>
    </message>
    <message>
        <source>select point</source>
        <translation>выбрать точку</translation>
    </message>
    <message>
        <source>select points
in window</source>
        <translation>точки в окне</translation>
    </message>
    <message>
        <source>select only this
point</source>
        <translation>заменить выбор
одной точкой</translation>
    </message>
    <message>
        <source>select only points
in window</source>
        <translation>заменить выбор
точками в окне</translation>
    </message>
    <message>
        <source>select point+cells
in window</source>
        <translation>точки и ячейки
в окне</translation>
    </message>
    <message>
        <source>deselect point</source>
        <translation>снять выбор точки</translation>
    </message>
    <message>
        <source>deselect points
in window</source>
        <translation>снять выбор
точек в окне</translation>
    </message>
    <message>
        <source>select all except
single point</source>
        <translation>все, кроме
одной точки</translation>
    </message>
    <message>
        <source>select all except
in window</source>
        <translation>все, кроме
точек в окне</translation>
    </message>
    <message>
        <source>deselect point+cells
in window</source>
        <translation>снять точки
и ячейки в окне</translation>
    </message>
    <message>
        <source>select single
cell</source>
        <translation>выбрать одну
ячейку</translation>
    </message>
    <message>
        <source>select cells
in window</source>
        <translation>ячейки в окне</translation>
    </message>
    <message>
        <source>next
cell</source>
        <translation>следующая
ячейка</translation>
    </message>
    <message>
        <source>select only this
cell</source>
        <translation>заменить выбор
одной ячейкой</translation>
    </message>
    <message>
        <source>select only cells
in window</source>
        <translation>заменить выбор
ячейками в окне</translation>
    </message>
    <message>
        <source>deselect single
cell</source>
        <translation>снять выбор
одной ячейки</translation>
    </message>
    <message>
        <source>deselect cells
in window</source>
        <translation>снять выбор
ячеек в окне</translation>
    </message>
    <message>
        <source>select all except
single cell</source>
        <translation>все, кроме
одной ячейки</translation>
    </message>
    <message>
        <source>Box: 1st corner</source>
        <translation>Прямоугольник:
1-й угол</translation>
    </message>
    <message>
        <source>Box: center</source>
        <translation>Прямоугольник:
центр</translation>
    </message>
    <message>
        <source>Box: 2nd corner</source>
        <translation>Прямоугольник:
2-й угол</translation>
    </message>
    <message>
        <source>square</source>
        <translation>квадрат</translation>
    </message>
    <message>
        <source>centered
box</source>
        <translation>прямоугольник
от центра</translation>
    </message>
    <message>
        <source>centered
square</source>
        <translation>квадрат
от центра</translation>
    </message>
    <message>
        <source>Polygon:
point %1</source>
        <translation>Многоугольник:
%1-я точка</translation>
    </message>
    <message>
        <source>close polygon</source>
        <translation>замкнуть</translation>
    </message>
    <message>
        <source>double click
close polygon</source>
        <translation>двойной щелчок:
замкнуть</translation>
    </message>
    <message>
        <source>Cellref:
origin</source>
        <translation>Ссылка:
начало</translation>
    </message>
    <message>
        <source>rotate
ccw</source>
        <translation>повернуть
влево</translation>
    </message>
    <message>
        <source>rotate
cw</source>
        <translation>повернуть
вправо</translation>
    </message>
    <message>
        <source>mirror</source>
        <translation>отразить</translation>
    </message>
    <message>
        <source>CellrefArray:
origin</source>
        <translation>Массив ячеек:
начало</translation>
    </message>
    <message>
        <source>CellrefArray:
spacing</source>
        <translation>Массив ячеек:
шаг</translation>
    </message>
    <message>
        <source>Text: origin</source>
        <translation>Текст: начало</translation>
    </message>
    <message>
        <source>Path:
point %1</source>
        <translation>Дорожка:
%1-я точка</translation>
    </message>
    <message>
        <source>free hand</source>
        <translation>от руки</translation>
    </message>
    <message>
        <source>next path</source>
        <translation>следующая дорожка</translation>
    </message>
    <message>
        <source>double click
next path</source>
        <translation>двойной щелчок:
следующая дорожка</translation>
    </message>
    <message>
        <source>show node</source>
        <translation>показать узел</translation>
    </message>
    <message>
        <source>Ruler: origin</source>
        <translation>Линейка: начало</translation>
    </message>
    <message>
        <source>perpendicular
measurement</source>
        <translation>измерение под
прямым углом</translation>
    </message>
    <message>
        <source>make ruler
permanent</source>
        <translation>оставить
линейку</translation>
    </message>
    <message>
        <source>Length:
point %1</source>
        <translation>Длина:
%1-я точка</translation>
    </message>
    <message>
        <source>next length</source>
        <translation>следующая длина</translation>
    </message>
    <message>
        <source>measure distance
to element</source>
        <translation>расстояние
до элемента</translation>
    </message>
    <message>
        <source>Angle: center</source>
        <translation>Угол: центр</translation>
    </message>
    <message>
        <source>Angle: set
first angle</source>
        <translation>Угол: первая
сторона</translation>
    </message>
    <message>
        <source>Circle fit:
point %1</source>
        <translation>Вписать окружность:
%1-я точка</translation>
    </message>
    <message>
        <source>fit to circle</source>
        <translation>вписать окружность</translation>
    </message>
    <message>
        <source>Circle: 1st corner</source>
        <translation>Окружность: 1-й угол</translation>
    </message>
    <message>
        <source>2nd corner</source>
        <translation>2-й угол</translation>
    </message>
    <message>
        <source>Circle in square</source>
        <translation>Окружность
в квадрате</translation>
    </message>
    <message>
        <source>Ellipse</source>
        <translation>Эллипс</translation>
    </message>
    <message>
        <source>Spiral: center</source>
        <translation>Спираль: центр</translation>
    </message>
    <message>
        <source>set start radius</source>
        <translation>начальный радиус</translation>
    </message>
    <message>
        <source>set end radius</source>
        <translation>конечный радиус</translation>
    </message>
    <message>
        <source>Circle: center</source>
        <translation>Окружность: центр</translation>
    </message>
    <message>
        <source>set radius</source>
        <translation>радиус</translation>
    </message>
    <message>
        <source>Sector: center</source>
        <translation>Сектор: центр</translation>
    </message>
    <message>
        <source>set arc</source>
        <translation>дуга</translation>
    </message>
    <message>
        <source>Arc: center</source>
        <translation>Дуга: центр</translation>
    </message>
    <message>
        <source>Polygon Arc:
center</source>
        <translation>Дуга-многоугольник:
центр</translation>
    </message>
    <message>
        <source>set start</source>
        <translation>начало</translation>
    </message>
    <message>
        <source>Bezier2:
start</source>
        <translation>Безье 2:
начало</translation>
    </message>
    <message>
        <source>set end</source>
        <translation>конец</translation>
    </message>
    <message>
        <source>set bezier
point</source>
        <translation>точка
Безье</translation>
    </message>
    <message>
        <source>Bezier3:
start</source>
        <translation>Безье 3:
начало</translation>
    </message>
    <message>
        <source>set bezier
start point</source>
        <translation>точка Безье
у начала</translation>
    </message>
    <message>
        <source>set bezier
end point</source>
        <translation>точка Безье
у конца</translation>
    </message>
    <message>
        <source>-&gt; zoom in
&lt;- zoom out</source>
        <translation>-&gt; приблизить
&lt;- отдалить</translation>
    </message>
    <message>
        <source>Mirror:
point %1</source>
        <translation>Отражение:
%1-я точка</translation>
    </message>
    <message>
        <source>axis mirror</source>
        <translation>отразить по оси</translation>
    </message>
    <message>
        <source>copy mirror</source>
        <translation>копия отражения</translation>
    </message>
    <message>
        <source>axis
copy mirror</source>
        <translation>копия по оси</translation>
    </message>
    <message>
        <source>Move X: source
point</source>
        <translation>Перемещение X:
исходная точка</translation>
    </message>
    <message>
        <source>set destination
point</source>
        <translation>конечная
точка</translation>
    </message>
    <message>
        <source>Move Y: source
point</source>
        <translation>Перемещение Y:
исходная точка</translation>
    </message>
    <message>
        <source>Move: source
point</source>
        <translation>Перемещение:
исходная точка</translation>
    </message>
    <message>
        <source>perpendicular
move</source>
        <translation>сдвиг под
прямым углом</translation>
    </message>
    <message>
        <source>move point:
this element</source>
        <translation>точка:
этот элемент</translation>
    </message>
    <message>
        <source>open point
dialog</source>
        <translation>открыть список
точек</translation>
    </message>
    <message>
        <source>next element</source>
        <translation>следующий элемент</translation>
    </message>
    <message>
        <source>move to</source>
        <translation>переместить сюда</translation>
    </message>
    <message>
        <source>insert point
via mouse</source>
        <translation>вставить точку
мышью</translation>
    </message>
    <message>
        <source>insert point
via dialog</source>
        <translation>вставить точку
числами</translation>
    </message>
    <message>
        <source>insert point</source>
        <translation>вставить точку</translation>
    </message>
    <message>
        <source>move edge
via mouse</source>
        <translation>переместить ребро
мышью</translation>
    </message>
    <message>
        <source>move edge
via dialog</source>
        <translation>переместить ребро
числами</translation>
    </message>
    <message>
        <source>set cell
origin</source>
        <translation>начало
ячейки</translation>
    </message>
    <message>
        <source>Rotate:
center</source>
        <translation>Поворот:
центр</translation>
    </message>
    <message>
        <source>Rotate graphically:
center</source>
        <translation>Поворот на чертеже:
центр</translation>
    </message>
    <message>
        <source>copy rotate</source>
        <translation>повернуть копию</translation>
    </message>
    <message>
        <source>Rotate
with x-axis</source>
        <translation>Поворот от оси x</translation>
    </message>
    <message>
        <source>Rotate graphically:
1st angle</source>
        <translation>Поворот на чертеже:
1-й угол</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Повернуть</translation>
    </message>
    <message>
        <source>Rotate
perpendicular</source>
        <translation>Поворот под
прямым углом</translation>
    </message>
    <message>
        <source>Copy: source
point</source>
        <translation>Копирование:
исходная точка</translation>
    </message>
    <message>
        <source>copy by</source>
        <translation>копировать на</translation>
    </message>
    <message>
        <source>perpendicular
copy</source>
        <translation>копия под
прямым углом</translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation>повторить копирование</translation>
    </message>
    <message>
        <source>Cut:
point %1</source>
        <translation>Разрез:
%1-я точка</translation>
    </message>
    <message>
        <source>cut</source>
        <translation>разрезать</translation>
    </message>
    <message>
        <source>perpendicular
cut</source>
        <translation>разрез под
прямым углом</translation>
    </message>
    <message>
        <source>Scale: set origin</source>
        <translation>Масштаб: начало</translation>
    </message>
    <message>
        <source>set source
point</source>
        <translation>исходная
точка</translation>
    </message>
    <message>
        <source>Properties:
open dialog</source>
        <translation>Свойства:
открыть</translation>
    </message>
    <message>
        <source>choose
from list</source>
        <translation>выбрать
из списка</translation>
    </message>
    <message>
        <source>next
element</source>
        <translation>следующий
элемент</translation>
    </message>
    <message>
        <source>Properties:
basic editing</source>
        <translation>Свойства:
простая правка</translation>
    </message>
    <message>
        <source>Align:
1st point</source>
        <translation>Выравнивание:
1-я точка</translation>
    </message>
    <message>
        <source>Align:
2nd point</source>
        <translation>Выравнивание:
2-я точка</translation>
    </message>
    <message>
        <source>center
point</source>
        <translation>средняя
точка</translation>
    </message>
    <message>
        <source>center at</source>
        <translation>центрировать здесь</translation>
    </message>
    <message>
        <source>align left</source>
        <translation>выровнять влево</translation>
    </message>
    <message>
        <source>align at</source>
        <translation>выровнять здесь</translation>
    </message>
    <message>
        <source>align right</source>
        <translation>выровнять вправо</translation>
    </message>
    <message>
        <source>align top</source>
        <translation>выровнять вверх</translation>
    </message>
    <message>
        <source>align bottom</source>
        <translation>выровнять вниз</translation>
    </message>
    <message>
        <source>align value:
fixed point</source>
        <translation>выравнивание:
неподвижная точка</translation>
    </message>
    <message>
        <source>set moving point</source>
        <translation>точка перемещения</translation>
    </message>
    <message>
        <source>cross section:
point %1</source>
        <translation>сечение:
%1-я точка</translation>
    </message>
    <message>
        <source>perpendicular
cross section</source>
        <translation>сечение под
прямым углом</translation>
    </message>
    <message>
        <source>move
image</source>
        <translation>сдвинуть
изображение</translation>
    </message>
    <message>
        <source>rotate
image</source>
        <translation>повернуть
изображение</translation>
    </message>
    <message>
        <source>scale
image</source>
        <translation>растянуть
изображение</translation>
    </message>
    <message>
        <source>shear
image</source>
        <translation>скосить
изображение</translation>
    </message>
    <message>
        <source>select
color</source>
        <translation>взять
цвет</translation>
    </message>
    <message>
        <source>image point</source>
        <translation>точка изображения</translation>
    </message>
    <message>
        <source>design point</source>
        <translation>точка чертежа</translation>
    </message>
    <message>
        <source>auto align</source>
        <translation>совместить само</translation>
    </message>
    <message>
        <source>cell
edit in place</source>
        <translation>правка ячейки
на месте</translation>
    </message>
    <message>
        <source>choose cell
from list</source>
        <translation>выбрать ячейку
из списка</translation>
    </message>
    <message>
        <source>Barcode:
1st corner</source>
        <translation>Штрихкод:
1-й угол</translation>
    </message>
    <message>
        <source>Barcode:
2nd corner</source>
        <translation>Штрихкод:
2-й угол</translation>
    </message>
    <message>
        <source>read
barcode</source>
        <translation>прочитать
штрихкод</translation>
    </message>
    <message>
        <source>netlist
link</source>
        <translation>связь
с нетлистом</translation>
    </message>
    <message>
        <source>place:
origin</source>
        <translation>размещение:
начало</translation>
    </message>
    <message>
        <source>start route</source>
        <translation>начало трассы</translation>
    </message>
    <message>
        <source>level up</source>
        <translation>уровень выше</translation>
    </message>
    <message>
        <source>level down</source>
        <translation>уровень ниже</translation>
    </message>
    <message>
        <source>label node</source>
        <translation>назвать узел</translation>
    </message>
    <message>
        <source>box</source>
        <translation>прямоугольник</translation>
    </message>
    <message>
        <source>vias up</source>
        <translation>переходы вверх</translation>
    </message>
    <message>
        <source>vias down</source>
        <translation>переходы вниз</translation>
    </message>
    <message>
        <source>add new
point</source>
        <translation>новая
точка</translation>
    </message>
    <message>
        <source>end route</source>
        <translation>конец трассы</translation>
    </message>
    <message>
        <source>R extraction
choose shape</source>
        <translation>Экстракция R:
фигура</translation>
    </message>
    <message>
        <source>R extraction
port 1</source>
        <translation>Экстракция R:
порт 1</translation>
    </message>
    <message>
        <source>R extraction
port 2</source>
        <translation>Экстракция R:
порт 2</translation>
    </message>
    <message>
        <source>DRC: 1st corner</source>
        <translation>DRC: 1-й угол</translation>
    </message>
    <message>
        <source>DRC: 2nd corner</source>
        <translation>DRC: 2-й угол</translation>
    </message>
    <message>
        <source>place port
on active layer</source>
        <translation>порт на
активном слое</translation>
    </message>
    <message>
        <source>start wire</source>
        <translation>начало провода</translation>
    </message>
    <message>
        <source>next point</source>
        <translation>следующая точка</translation>
    </message>
    <message>
        <source>exit wire</source>
        <translation>конец провода</translation>
    </message>
    <message>
        <source>leave wires</source>
        <translation>оставить провода</translation>
    </message>
    <message>
        <source>change way</source>
        <translation>другой путь</translation>
    </message>
    <message>
        <source>start bus</source>
        <translation>начало шины</translation>
    </message>
    <message>
        <source>exit bus</source>
        <translation>конец шины</translation>
    </message>
    <message>
        <source>place port</source>
        <translation>поставить порт</translation>
    </message>
    <message>
        <source>place bus port</source>
        <translation>поставить порт шины</translation>
    </message>
    <message>
        <source>line
enter point</source>
        <translation>линия:
точка</translation>
    </message>
    <message>
        <source>line
exit</source>
        <translation>линия:
конец</translation>
    </message>
    <message>
        <source>rectangle:
1st point</source>
        <translation>прямоугольник:
1-я точка</translation>
    </message>
    <message>
        <source>rectangle:
2nd point</source>
        <translation>прямоугольник:
2-я точка</translation>
    </message>
    <message>
        <source>circle:
1st point</source>
        <translation>окружность:
1-я точка</translation>
    </message>
    <message>
        <source>circle:
2nd point</source>
        <translation>окружность:
2-я точка</translation>
    </message>
    <message>
        <source>arc: center</source>
        <translation>дуга: центр</translation>
    </message>
    <message>
        <source>arc: 1st point</source>
        <translation>дуга: 1-я точка</translation>
    </message>
    <message>
        <source>arc: 2nd point</source>
        <translation>дуга: 2-я точка</translation>
    </message>
    <message>
        <source>place text</source>
        <translation>поставить текст</translation>
    </message>
    <message>
        <source>polygon
enter point</source>
        <translation>многоугольник:
точка</translation>
    </message>
    <message>
        <source>polygon
close</source>
        <translation>многоугольник:
замкнуть</translation>
    </message>
    <message>
        <source>place ground</source>
        <translation>поставить землю</translation>
    </message>
    <message>
        <source>show in layout:
component/node</source>
        <translation>показать компонент/узел
в топологии</translation>
    </message>
    <message>
        <source>set new
label origin</source>
        <translation>новое начало
подписи</translation>
    </message>
    <message>
        <source>set new
origin</source>
        <translation>новое
начало</translation>
    </message>
    <message>
        <source>perpendicular</source>
        <translation>под прямым углом</translation>
    </message>
</context>
<context>
    <name>mouseWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Форма</translation>
    </message>
</context>
<context>
    <name>moveByDialog</name>
    <message>
        <source>Move By</source>
        <translation>Сдвинуть на</translation>
    </message>
    <message>
        <source>movement</source>
        <translation>сдвиг</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>multiToolButton</name>
    <message>
        <source>&lt;p&gt;Select a subfunction.&lt;/p&gt;</source>
        <translation>&lt;p&gt;Выберите функцию.&lt;/p&gt;</translation>
    </message>
</context>
<context>
    <name>mwx</name>
    <message>
        <source>Open of MWX-File</source>
        <translation>Открытие файла MWX</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation>В файле нет схемы.</translation>
    </message>
    <message>
        <source>Save of MWX-File</source>
        <translation>Сохранение файла MWX</translation>
    </message>
    <message>
        <source>sheet requires not served component</source>
        <translation>листу нужен отсутствующий компонент</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>Отсутствует конец файла.</translation>
    </message>
</context>
<context>
    <name>namedLayers</name>
    <message>
        <source>Add layer</source>
        <translation>Добавить слой</translation>
    </message>
    <message>
        <source>unknown layer</source>
        <translation>неизвестный слой</translation>
    </message>
    <message>
        <source>The number of a layer without a name belongs to another one of the file now.</source>
        <translation>Номер слоя без имени теперь принадлежит другому слою файла.</translation>
    </message>
</context>
<context>
    <name>netDock</name>
    <message>
        <source>Netlist</source>
        <translation>Нетлист</translation>
    </message>
</context>
<context>
    <name>netListComparison</name>
    <message>
        <source>different parameter %1</source>
        <translation>разные параметры %1</translation>
    </message>
    <message>
        <source>%1 is %2, not %3</source>
        <translation>%1 = %2, а не %3</translation>
    </message>
    <message>
        <source>its cell is %1, not %2</source>
        <translation>его ячейка — %1, а не %2</translation>
    </message>
    <message>
        <source>on %1, not on %2</source>
        <translation>на %1, а не на %2</translation>
    </message>
    <message>
        <source>(%1 in the layout)</source>
        <translation>(в топологии %1)</translation>
    </message>
    <message>
        <source>(in %1 places)</source>
        <translation>(мест: %1)</translation>
    </message>
    <message>
        <source>(%1 pins)</source>
        <translation>(выводов: %1)</translation>
    </message>
    <message>
        <source>its label is on %1</source>
        <translation>его подпись на %1</translation>
    </message>
    <message>
        <source>(All W and L of the netlist are %1 times those of the layout.)</source>
        <translation>(Все W и L в нетлисте в %1 раз больше, чем в топологии.)</translation>
    </message>
    <message>
        <source>additional external node %1</source>
        <translation>лишний внешний узел %1</translation>
    </message>
    <message>
        <source>double devicename %1</source>
        <translation>повторное имя прибора %1</translation>
    </message>
    <message>
        <source>different %1 in one cell %2/%3</source>
        <translation>разные %1 в одной ячейке %2/%3</translation>
    </message>
    <message>
        <source>different device names %1/%2</source>
        <translation>разные имена приборов %1/%2</translation>
    </message>
    <message>
        <source>missing connection %1/%2</source>
        <translation>нет соединения %1/%2</translation>
    </message>
    <message>
        <source>additional connection %1/%2</source>
        <translation>лишнее соединение %1/%2</translation>
    </message>
    <message>
        <source>misconnection %1/%2</source>
        <translation>неверное соединение %1/%2</translation>
    </message>
    <message>
        <source>connection missing %1/%2</source>
        <translation>нет соединения %1/%2</translation>
    </message>
    <message>
        <source>missing device %1</source>
        <translation>нет прибора %1</translation>
    </message>
    <message>
        <source>additional device %1</source>
        <translation>лишний прибор %1</translation>
    </message>
    <message>
        <source>additional cell %1</source>
        <translation>лишняя ячейка %1</translation>
    </message>
    <message>
        <source>%2 additional cells %1</source>
        <translation>лишние ячейки %1: %2</translation>
    </message>
    <message>
        <source>external node %1 not labeled</source>
        <translation>внешний узел %1 без подписи</translation>
    </message>
    <message>
        <source>nodes %1 and %2 are joined</source>
        <translation>узлы %1 и %2 соединены</translation>
    </message>
    <message>
        <source>nodes %1 and %2 are joined by the diffusion of %3</source>
        <translation>узлы %1 и %2 соединены диффузией %3</translation>
    </message>
    <message>
        <source>different model in one cell %1/%2</source>
        <translation>разные модели в одной ячейке %1/%2</translation>
    </message>
    <message>
        <source>(%1 in the netlist)</source>
        <translation>(в нетлисте %1)</translation>
    </message>
</context>
<context>
    <name>netListModule</name>
    <message>
        <source>all supported Netlists</source>
        <translation>все возможные нетлисты</translation>
    </message>
    <message>
        <source>model %1 is not known: its devices may be of another kind</source>
        <translation>модель %1 неизвестна: её приборы могут быть другого вида</translation>
    </message>
    <message>
        <source>(taken for %1)</source>
        <translation>(принята за %1)</translation>
    </message>
    <message>
        <source> or </source>
        <translation> или </translation>
    </message>
    <message>
        <source>the netlist doesn&apos;t define %1, so its connections are not compared</source>
        <translation>нетлист не определяет %1, поэтому его соединения не сравниваются</translation>
    </message>
    <message>
        <source>order of pins only guessed %1</source>
        <translation>порядок выводов лишь предположен %1</translation>
    </message>
    <message>
        <source>(The layout or its netlist has changed since.)</source>
        <translation>(С тех пор топология или её нетлист изменились.)</translation>
    </message>
    <message>
        <source>%1 and %2 join wherever they cross: no via layer lies between them.</source>
        <translation>%1 и %2 соединены везде, где пересекаются: между ними нет слоя переходов.</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Все файлы</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Да</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Нет</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
    <message>
        <source>A netlist exists! Do you want to delete it?</source>
        <translation>Нетлист уже есть! Удалить его?</translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation>Загрузить нетлист</translation>
    </message>
    <message>
        <source>Rebuild Library</source>
        <translation>Перестроить библиотеку</translation>
    </message>
    <message>
        <source>Number of connections does not match</source>
        <translation>Число соединений не совпадает</translation>
    </message>
    <message>
        <source>empty cell added</source>
        <translation>добавлена пустая ячейка</translation>
    </message>
    <message>
        <source>Library file does not contain cell</source>
        <translation>В файле библиотеки нет ячейки</translation>
    </message>
    <message>
        <source>Macros of received libraries are not run</source>
        <translation>Макросы полученных библиотек не выполняются</translation>
    </message>
    <message>
        <source>use library</source>
        <translation>используется библиотека</translation>
    </message>
    <message>
        <source>Can not open File </source>
        <translation>Не удаётся открыть файл </translation>
    </message>
    <message>
        <source>use Cell</source>
        <translation>используется ячейка</translation>
    </message>
    <message>
        <source>Loading netlist:</source>
        <translation>Загрузка нетлиста:</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Can not open partlist %1.</source>
        <translation>Не удаётся открыть перечень элементов %1.</translation>
    </message>
    <message>
        <source>Fileformat not supported.</source>
        <translation>Формат файла не поддерживается.</translation>
    </message>
    <message>
        <source>The file holds no netlist.</source>
        <translation>В файле нет списка соединений.</translation>
    </message>
    <message>
        <source>Existing netlist was replaced.</source>
        <translation>Имевшийся нетлист заменён.</translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation>Нетлист</translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation>Автоматическое размещение</translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation>Показать соединения</translation>
    </message>
    <message>
        <source>Route 90</source>
        <translation>Трасса 90</translation>
    </message>
    <message>
        <source>Route 45</source>
        <translation>Трасса 45</translation>
    </message>
    <message>
        <source>Route Fine</source>
        <translation>Точная трасса</translation>
    </message>
    <message>
        <source>Route Adjust</source>
        <translation>Подгонка трассы</translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation>Автоматическая трассировка</translation>
    </message>
    <message>
        <source>build connections</source>
        <translation>построить соединения</translation>
    </message>
    <message>
        <source>set node mode</source>
        <translation>режим узлов</translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation>Сохранить нетлист</translation>
    </message>
    <message>
        <source>Netlist saved as %1: %2</source>
        <translation>Нетлист сохранён как %1: %2</translation>
    </message>
    <message>
        <source>unknown netlist format</source>
        <translation>неизвестный формат нетлиста</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Ошибка: идёт операция. Подождите!</translation>
    </message>
    <message>
        <source>Automatic Router</source>
        <translation>Автоматическая трассировка</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Error: The connections could not be built.</source>
        <translation>Ошибка: соединения построить не удалось.</translation>
    </message>
    <message>
        <source>build connectivity started</source>
        <translation>построение соединений начато</translation>
    </message>
    <message>
        <source>build connectivity finished</source>
        <translation>построение соединений закончено</translation>
    </message>
    <message>
        <source>No extracted netlist.</source>
        <translation>Извлечённого нетлиста нет.</translation>
    </message>
    <message>
        <source>No netlist.</source>
        <translation>Нетлиста нет.</translation>
    </message>
    <message>
        <source>No errors.</source>
        <translation>Ошибок нет.</translation>
    </message>
    <message>
        <source>device without component %1</source>
        <translation>прибор без компонента %1</translation>
    </message>
    <message>
        <source>No netlist loaded.</source>
        <translation>Нетлист не загружен.</translation>
    </message>
    <message>
        <source>No netlist from schematic.</source>
        <translation>Нетлиста схемы нет.</translation>
    </message>
    <message>
        <source>Changing Netlist %1</source>
        <translation>Изменение нетлиста %1</translation>
    </message>
    <message>
        <source>Changing Netlist Device &quot;%1&quot; (%2)</source>
        <translation>Изменение прибора нетлиста «%1» (%2)</translation>
    </message>
    <message>
        <source>A cell can&apos;t be placed in itself</source>
        <translation>Ячейку нельзя разместить в ней самой</translation>
    </message>
    <message>
        <source>Commands in texts of components were not carried out: they ask for too much.</source>
        <translation>Команды в текстах компонентов не выполнены: они запрашивают слишком много.</translation>
    </message>
    <message>
        <source>symbol without the ports of its sheet %1</source>
        <translation>символ без портов своего листа %1</translation>
    </message>
    <message>
        <source>The netlist lacks devices or statements that this format has no text for.</source>
        <translation>В нетлисте нет приборов или операторов, для которых в этом формате нет текста.</translation>
    </message>
    <message>
        <source>The layout was busy: the netlist lacks the last changes of the schematic.</source>
        <translation>Топология была занята: в списке цепей нет последних изменений схемы.</translation>
    </message>
    <message>
        <source>Not placed: %1. Cells with shapes on the step and repeat layer (%2) are digital.</source>
        <translation>Не размещено: %1. Ячейки с фигурами на слое шага повторения (%2) — цифровые.</translation>
    </message>
    <message>
        <source>%1 can be placed when its cell %2 is drawn.</source>
        <translation>%1 можно будет разместить, когда нарисована его ячейка %2.</translation>
    </message>
    <message>
        <source>Not placed: %1. Devices without a layout cell: %2.</source>
        <translation>Не размещено: %1. Приборы без ячейки топологии: %2.</translation>
    </message>
    <message>
        <source>no layout cell</source>
        <translation>нет ячейки топологии</translation>
    </message>
    <message>
        <source>value %1 of %2 is not compared</source>
        <translation>значение %1 у %2 не сравнивается</translation>
    </message>
    <message>
        <source>devices in the included file %1 are not compared</source>
        <translation>устройства во включённом файле %1 не сравниваются</translation>
    </message>
    <message>
        <source>(The included file %1 could not be opened.)</source>
        <translation>(Включённый файл %1 не удалось открыть.)</translation>
    </message>
    <message>
        <source>(The cell %1 was taken for a part of devices.)</source>
        <translation>(Ячейка %1 принята за часть устройств.)</translation>
    </message>
    <message>
        <source>(The label %1 is on %2 conductors, which count as connected.)</source>
        <translation>(Метка %1 стоит на %2 проводниках, которые считаются соединёнными.)</translation>
    </message>
    <message>
        <source>The file no longer has this netlist.</source>
        <translation>В файле больше нет этого нетлиста.</translation>
    </message>
    <message>
        <source>The cell %1 is now called %2, as in the netlist.</source>
        <translation>Ячейка %1 теперь называется %2, как в нетлисте.</translation>
    </message>
    <message>
        <source>(Not compared inside, for want of a netlist: %1)</source>
        <translation>(Внутри не сравнивались, так как нет нетлиста: %1)</translation>
    </message>
    <message>
        <source>(W and L not compared, for want of a component: %1)</source>
        <translation>(W и L не сравнивались, так как нет компонента: %1)</translation>
    </message>
    <message>
        <source>(Devices with another name in the netlist: %1)</source>
        <translation>(Элементы с другим именем в нетлисте: %1)</translation>
    </message>
    <message>
        <source>errors inside of the cell %1</source>
        <translation>ошибки внутри ячейки %1</translation>
    </message>
    <message>
        <source>A received device takes its cell from a file elsewhere:
%1
Do you want to read it?</source>
        <translation>Полученный компонент берёт свою ячейку из файла в другом месте:
%1
Прочитать его?</translation>
    </message>
    <message>
        <source>Rules of received devices read no files elsewhere</source>
        <translation>Правила полученных компонентов не читают файлы в других местах</translation>
    </message>
    <message>
        <source>Not compared inside, since no devices were placed or extracted there: %1</source>
        <translation>Внутри не сравнивалось, так как там не размещены и не извлечены приборы: %1</translation>
    </message>
    <message>
        <source>Cells with shapes on the step and repeat layer (%1) are digital.</source>
        <translation>Ячейки с фигурами на слое шага повторения (%1) — цифровые.</translation>
    </message>
    <message>
        <source>Devices may be drawn by an older macro. OK in Edit Component draws them anew, without what was drawn in their cells since.</source>
        <translation>Устройства могли быть начерчены более старым макросом. OK в окне «Править компонент» чертит их заново, без того, что с тех пор начерчено в их ячейках.</translation>
    </message>
    <message>
        <source>(W and L not compared, since one cell stands for any: %1)</source>
        <translation>(W и L не сравнивались, так как одна ячейка служит для любых: %1)</translation>
    </message>
    <message>
        <source>(Taken for the same: %1)</source>
        <translation>(Приняты за одно и то же: %1)</translation>
    </message>
    <message>
        <source>(Devices that the netlist lacks, and which conduct nothing: %1)</source>
        <translation>(Приборы, которых нет в списке соединений и которые ничего не проводят: %1)</translation>
    </message>
    <message>
        <source>(Resistors that the layout lacks, and which conduct nothing: %1)</source>
        <translation>(Резисторы, которых нет в топологии и которые ничего не проводят: %1)</translation>
    </message>
    <message>
        <source>(Measured resistances differ: %1)</source>
        <translation>(Измеренные сопротивления отличаются: %1)</translation>
    </message>
    <message>
        <source>%1 by %2 %</source>
        <translation>%1 на %2 %</translation>
    </message>
    <message>
        <source>No node is global by its name: the expression for that in Setup is invalid.</source>
        <translation>Ни один узел не глобален по имени: выражение для этого в настройках неверно.</translation>
    </message>
    <message>
        <source>Placed cells overlap. Their shapes on the layer %1 count as outlines.</source>
        <translation>Размещённые ячейки перекрываются. Их фигуры на слое %1 считаются контурами.</translation>
    </message>
</context>
<context>
    <name>netWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Форма</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>Настройки</translation>
    </message>
    <message>
        <source>displayed netlist</source>
        <translation>показанный нетлист</translation>
    </message>
    <message>
        <source>schematic</source>
        <translation>схема</translation>
    </message>
    <message>
        <source>loaded</source>
        <translation>загруженный</translation>
    </message>
    <message>
        <source>extracted</source>
        <translation>извлечённый</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>export (displayed netlist)</source>
        <translation>экспорт (показанный нетлист)</translation>
    </message>
    <message>
        <source>import</source>
        <translation>импорт</translation>
    </message>
    <message>
        <source>Place</source>
        <translation>Размещение</translation>
    </message>
    <message>
        <source>devices</source>
        <translation>приборы</translation>
    </message>
    <message>
        <source>Route</source>
        <translation>Трассировка</translation>
    </message>
    <message>
        <source>nodes</source>
        <translation>узлы</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>Экстракция</translation>
    </message>
    <message>
        <source>extraction</source>
        <translation>экстракция</translation>
    </message>
    <message>
        <source>LVS</source>
        <translation>LVS</translation>
    </message>
</context>
<context>
    <name>netlistPage</name>
    <message>
        <source>generation</source>
        <translation>создание</translation>
    </message>
    <message>
        <source>hierarchy</source>
        <translation>иерархия</translation>
    </message>
    <message>
        <source>razive extraction</source>
        <translation>экстракция Razive</translation>
    </message>
    <message>
        <source>options</source>
        <translation>параметры</translation>
    </message>
    <message>
        <source>automatic trigger of extraction of netlists/connections</source>
        <translation>извлекать нетлисты и соединения автоматически</translation>
    </message>
    <message>
        <source>extract any connected cell reference even without type information as a netlist device</source>
        <translation>извлекать каждую подключённую ссылку как прибор, даже без сведений о типе</translation>
    </message>
    <message>
        <source>global nodes (regular expression)</source>
        <translation>общие узлы (регулярное выражение)</translation>
    </message>
    <message>
        <source>e.g. &apos;^.{1,50}!$&apos; for nodes ending with a &apos;!&apos;</source>
        <translation>напр. &apos;^.{1,50}!$&apos; для узлов с &apos;!&apos; в конце</translation>
    </message>
    <message>
        <source>prefix for unnamed nodes</source>
        <translation>префикс узлов без имени</translation>
    </message>
    <message>
        <source>(also used for netlists extracted from schematic)</source>
        <translation>(и для нетлистов, извлечённых из схемы)</translation>
    </message>
    <message>
        <source>import</source>
        <translation>импорт</translation>
    </message>
    <message>
        <source>manage import libraries</source>
        <translation>библиотеки импорта</translation>
    </message>
    <message>
        <source>use component library</source>
        <translation>использовать библиотеку компонентов</translation>
    </message>
    <message>
        <source>VHDL import upper any name</source>
        <translation>импорт VHDL: все имена прописными</translation>
    </message>
</context>
<context>
    <name>oaCellInfo</name>
    <message>
        <source>parameter</source>
        <translation>параметр</translation>
    </message>
    <message>
        <source>value</source>
        <translation>значение</translation>
    </message>
</context>
<context>
    <name>oaCellInfoDialog</name>
    <message>
        <source>Cell Info</source>
        <translation>О ячейке</translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation>OpenAccess</translation>
    </message>
    <message>
        <source>library:</source>
        <translation>библиотека:</translation>
    </message>
    <message>
        <source>-</source>
        <translation>-</translation>
    </message>
    <message>
        <source>cell:</source>
        <translation>ячейка:</translation>
    </message>
    <message>
        <source>view:</source>
        <translation>вид:</translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation>Параметры</translation>
    </message>
    <message>
        <source>Clear</source>
        <translation>Очистить</translation>
    </message>
    <message>
        <source>Close</source>
        <translation>Закрыть</translation>
    </message>
</context>
<context>
    <name>oaPlugInHelper</name>
    <message>
        <source>Load of OpenAccess component</source>
        <translation>Загрузка компонента OpenAccess</translation>
    </message>
    <message>
        <source>Save of OpenAccess.Cell</source>
        <translation>Сохранение ячейки OpenAccess</translation>
    </message>
    <message>
        <source>Parametric cell can not be saved</source>
        <translation>Параметрическую ячейку нельзя сохранить</translation>
    </message>
    <message>
        <source>unplaced cell not saved</source>
        <translation>неразмещённая ячейка не сохранена</translation>
    </message>
    <message>
        <source>magnification can not be saved in OpenAccess</source>
        <translation>увеличение нельзя сохранить в OpenAccess</translation>
    </message>
    <message>
        <source>Reference without a cell is not saved.</source>
        <translation>Ссылка без ячейки не сохраняется.</translation>
    </message>
    <message>
        <source>Open of OpenAccess</source>
        <translation>Открытие OpenAccess</translation>
    </message>
    <message>
        <source>Import of OpenAccess</source>
        <translation>Импорт OpenAccess</translation>
    </message>
    <message>
        <source>Update with OpenAccess</source>
        <translation>Обновление из OpenAccess</translation>
    </message>
    <message>
        <source>Unknown Librtary: </source>
        <translation>Неизвестная библиотека: </translation>
    </message>
    <message>
        <source>Open of OpenAccess schematic</source>
        <translation>Открытие схемы OpenAccess</translation>
    </message>
    <message>
        <source>Save of OpenAccess schematic</source>
        <translation>Сохранение схемы OpenAccess</translation>
    </message>
    <message>
        <source>No OpenAccess sheet</source>
        <translation>Не лист OpenAccess</translation>
    </message>
    <message>
        <source>A bus cannot be used in OpenAccess</source>
        <translation>Шину нельзя использовать в OpenAccess</translation>
    </message>
    <message>
        <source>not type, device omitted</source>
        <translation>нет типа, прибор опущен</translation>
    </message>
    <message>
        <source>Saved to OpenAccess</source>
        <translation>Сохранено в OpenAccess</translation>
    </message>
    <message>
        <source>Damaged component: </source>
        <translation>Повреждённый компонент: </translation>
    </message>
    <message>
        <source>The library lacks the sheet of a block: save that, too.</source>
        <translation>В библиотеке нет листа блока: сохраните и его.</translation>
    </message>
    <message>
        <source>There is no OpenAccess library %1. Create or register it first.</source>
        <translation>Нет библиотеки OpenAccess %1. Сначала создайте или зарегистрируйте её.</translation>
    </message>
    <message>
        <source>The library has no component of the sheet any more: &quot;Use as Component&quot; makes it again.</source>
        <translation>В библиотеке больше нет компонента этого листа: «Использовать как компонент» создаст его снова.</translation>
    </message>
    <message>
        <source>The OpenAccess plug-in has ended in the middle of a cell.</source>
        <translation>Плагин OpenAccess завершился посреди ячейки.</translation>
    </message>
    <message>
        <source>The sheet is saved, but not the symbol of its component.</source>
        <translation>Лист сохранён, но символ его компонента — нет.</translation>
    </message>
    <message>
        <source>A shape is on layer %1, but there are only 0 to 1023.</source>
        <translation>Фигура находится на слое %1, но есть только слои от 0 до 1023.</translation>
    </message>
    <message>
        <source>layers above 1023 can not be saved in OpenAccess</source>
        <translation>слои выше 1023 нельзя сохранить в OpenAccess</translation>
    </message>
    <message>
        <source>The library lacks a placed cell: save that, too.</source>
        <translation>В библиотеке нет размещённой ячейки: сохраните и её.</translation>
    </message>
    <message>
        <source>The view %1 has damaged properties.</source>
        <translation>В виде %1 повреждены свойства.</translation>
    </message>
    <message>
        <source>The library may have another version of a placed cell: save that, too.</source>
        <translation>В библиотеке, возможно, другая версия размещённой ячейки: сохраните и её.</translation>
    </message>
    <message>
        <source>Names with &quot;|&quot; can&apos;t be opened again: %1</source>
        <translation>Имена с «|» нельзя открыть снова: %1</translation>
    </message>
    <message>
        <source>A macro of the block isn&apos;t stored: it may have come with a file.</source>
        <translation>Макрос блока не сохранён: он мог прийти с файлом.</translation>
    </message>
</context>
<context>
    <name>oaView</name>
    <message>
        <source>Not a valid file name</source>
        <translation>Недопустимое имя файла</translation>
    </message>
    <message>
        <source>Not a valid OpenAccess Library</source>
        <translation>Недопустимая библиотека OpenAccess</translation>
    </message>
</context>
<context>
    <name>oasis</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation>фигура на отключённом слое не сохранена</translation>
    </message>
    <message>
        <source>The numbers in properties are saved as texts.</source>
        <translation>Числа в свойствах сохраняются как тексты.</translation>
    </message>
    <message>
        <source>Negative/absolute width is not possible in OASIS files.</source>
        <translation>Отрицательная/абсолютная ширина невозможна в файлах OASIS.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
    <message>
        <source>Unsigned Long Integer with more then 60 Bit.</source>
        <translation>Длинное целое без знака больше 60 бит.</translation>
    </message>
    <message>
        <source>Unsigned Integer with more then 32 Bit.</source>
        <translation>Целое без знака больше 32 бит.</translation>
    </message>
    <message>
        <source>Integer with more then 32 Bit.</source>
        <translation>Целое больше 32 бит.</translation>
    </message>
    <message>
        <source>Unknown real format.</source>
        <translation>Неизвестный формат вещественного числа.</translation>
    </message>
    <message>
        <source>Compressed block inside of a compressed block.</source>
        <translation>Сжатый блок внутри сжатого блока.</translation>
    </message>
    <message>
        <source>Error in decompression, no data</source>
        <translation>Ошибка распаковки, нет данных</translation>
    </message>
    <message>
        <source>Error in decompression</source>
        <translation>Ошибка распаковки</translation>
    </message>
    <message>
        <source>Text label is missing.</source>
        <translation>Отсутствует текст подписи.</translation>
    </message>
    <message>
        <source>%1 elements loaded.</source>
        <translation>Загружено элементов: %1.</translation>
    </message>
    <message>
        <source>File is not OASIS-Format.</source>
        <translation>Файл не в формате OASIS.</translation>
    </message>
    <message>
        <source>Incorrect magic bytes</source>
        <translation>Неверная сигнатура файла</translation>
    </message>
    <message>
        <source>Element outside of a cell.</source>
        <translation>Элемент вне ячейки.</translation>
    </message>
    <message>
        <source>Unknown/unsupported Record.</source>
        <translation>Неизвестная/неподдерживаемая запись №</translation>
    </message>
    <message>
        <source>Unknown/unsupported version of OASIS: </source>
        <translation>Неизвестная/неподдерживаемая версия OASIS: </translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation>Недопустимая единица.</translation>
    </message>
    <message>
        <source>Error in layername/textlayername</source>
        <translation>Ошибка в имени слоя/слоя текста</translation>
    </message>
    <message>
        <source>Invalid magnification ignored.</source>
        <translation>Недопустимое увеличение пропущено.</translation>
    </message>
    <message>
        <source>Point list unknown.</source>
        <translation>Неизвестный список точек.</translation>
    </message>
    <message>
        <source>Shape(s) without a size.</source>
        <translation>Фигуры без размера.</translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation>Повторение не помещается в память.</translation>
    </message>
    <message>
        <source>Trapezoid unknown.</source>
        <translation>Неизвестная трапеция.</translation>
    </message>
    <message>
        <source>Open of OASIS-File</source>
        <translation>Открытие файла OASIS</translation>
    </message>
    <message>
        <source>Import of OASIS-File</source>
        <translation>Импорт файла OASIS</translation>
    </message>
    <message>
        <source>Update with OASIS-File</source>
        <translation>Обновление из файла OASIS</translation>
    </message>
    <message>
        <source>Repetition unknown.</source>
        <translation>Неизвестное повторение.</translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation>Сохранено элементов: %1.</translation>
    </message>
    <message>
        <source>zlib compression error</source>
        <translation>ошибка сжатия zlib</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>циклическая ссылка ячеек, сохранить нельзя</translation>
    </message>
    <message>
        <source>Save of OASIS-File</source>
        <translation>Сохранение файла OASIS</translation>
    </message>
</context>
<context>
    <name>odb</name>
    <message>
        <source>unsupported aperture</source>
        <translation>неподдерживаемая апертура</translation>
    </message>
    <message>
        <source>Lengths are rounded to a millionth of an inch.</source>
        <translation>Длины округлены до миллионной доли дюйма.</translation>
    </message>
    <message>
        <source>What takes copper away is added.</source>
        <translation>Вырезы в меди добавлены как медь.</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>Неизвестная запись</translation>
    </message>
    <message>
        <source>wrong format</source>
        <translation>неверный формат</translation>
    </message>
    <message>
        <source>Illegal layer row.</source>
        <translation>Недопустимая строка слоя.</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Не удаётся открыть файл: %1</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Open of ODB++-File</source>
        <translation>Открытие файла ODB++</translation>
    </message>
    <message>
        <source>Import of ODB++-File</source>
        <translation>Импорт файла ODB++</translation>
    </message>
    <message>
        <source>Update with ODB++-File</source>
        <translation>Обновление из файла ODB++</translation>
    </message>
    <message>
        <source>Paths must have a positive width to be saved in ODB++ format.</source>
        <translation>Для сохранения в формате ODB++ дорожки должны иметь положительную ширину.</translation>
    </message>
    <message>
        <source>No hierarchy in ODB++, the current cell is flattened</source>
        <translation>В ODB++ нет иерархии, текущая ячейка развёрнута</translation>
    </message>
    <message>
        <source>Save of odb++ -File</source>
        <translation>Сохранение файла ODB++</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>Файл повреждён!</translation>
    </message>
    <message>
        <source>Mirrored symbols are left out.</source>
        <translation>Отражённые символы опущены.</translation>
    </message>
    <message>
        <source>Layer is the negative of its copper</source>
        <translation>Слой — негатив своей меди</translation>
    </message>
    <message>
        <source>Repeated steps are left out.</source>
        <translation>Повторы шагов (step) опущены.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
</context>
<context>
    <name>parameterEdit</name>
    <message>
        <source>Devicename</source>
        <translation>Имя прибора</translation>
    </message>
</context>
<context>
    <name>pathpropertiesdialog</name>
    <message>
        <source>Path Properties</source>
        <translation>Свойства дорожки</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>тип данных</translation>
    </message>
    <message>
        <source>width</source>
        <translation>ширина</translation>
    </message>
    <message>
        <source>caps</source>
        <translation>концы</translation>
    </message>
    <message>
        <source>no caps</source>
        <translation>без выступов</translation>
    </message>
    <message>
        <source>round caps</source>
        <translation>круглые концы</translation>
    </message>
    <message>
        <source>square caps</source>
        <translation>квадратные концы</translation>
    </message>
    <message>
        <source>edit points</source>
        <translation>править точки</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>pixel</name>
    <message>
        <source>Open of Pixel-Image-File</source>
        <translation>Открытие файла растрового изображения</translation>
    </message>
    <message>
        <source>Import of Pixel-Image-File</source>
        <translation>Импорт файла растрового изображения</translation>
    </message>
    <message>
        <source>Update with Pixel-Image-File</source>
        <translation>Обновление из файла растрового изображения</translation>
    </message>
    <message>
        <source>The picture is larger than a layout can be.</source>
        <translation>Изображение больше, чем может быть топология.</translation>
    </message>
    <message>
        <source>Save of Pixel-File</source>
        <translation>Сохранение файла растрового изображения</translation>
    </message>
    <message>
        <source>Only visible layers in the current cell are saved!</source>
        <translation>Сохраняются только видимые слои текущей ячейки!</translation>
    </message>
    <message>
        <source>The current cell is empty.</source>
        <translation>Текущая ячейка пуста.</translation>
    </message>
    <message>
        <source>The picture would have %1 x %2 pixels. Set a lower resolution.</source>
        <translation>Изображение имело бы %1 x %2 пикселей. Задайте меньшее разрешение.</translation>
    </message>
    <message>
        <source>The picture has %1 x %2 pixels only. Setup &gt; Fileformat &gt; pixel can enlarge it.</source>
        <translation>Изображение имеет только %1 x %2 пикселей. Его можно увеличить в Настройки &gt; Форматы файлов &gt; пикс.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
    <message>
        <source>Pictures: %1 (%2 x %3 pixels). A lower resolution in the setup makes them smaller</source>
        <translation>Рисунков: %1 (%2 x %3 пикселей). Меньшее разрешение в настройках уменьшит их</translation>
    </message>
    <message>
        <source>No shapes: all of the picture has the background colour of the canvas, as transparent parts often do. Try a white ground and &quot;shapes for black&quot;.</source>
        <translation>Нет фигур: всё изображение имеет цвет фона чертежа, как часто и прозрачные части. Попробуйте белый фон и &quot;фигуры для чёрного&quot;.</translation>
    </message>
    <message>
        <source>No shapes: all of the picture is too bright for &quot;shapes for black&quot;.</source>
        <translation>Нет фигур: всё изображение слишком светлое для &quot;фигуры для чёрного&quot;.</translation>
    </message>
    <message>
        <source>No shapes: all of the picture is too dark for &quot;shapes for white&quot;.</source>
        <translation>Нет фигур: всё изображение слишком тёмное для &quot;фигуры для белого&quot;.</translation>
    </message>
</context>
<context>
    <name>placeCellDialog</name>
    <message>
        <source>Place Cell</source>
        <translation>Разместить ячейку</translation>
    </message>
    <message>
        <source>Repeat</source>
        <translation>Повтор</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>placementFields</name>
    <message>
        <source>Magnification</source>
        <translation>Увеличение</translation>
    </message>
    <message>
        <source>Angle</source>
        <translation>Угол</translation>
    </message>
    <message>
        <source>mirror X</source>
        <translation>отразить X</translation>
    </message>
</context>
<context>
    <name>pointEntryDialog</name>
    <message>
        <source>Point Entry</source>
        <translation>Ввод точек</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>координаты</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>polygonpropertiesdialog</name>
    <message>
        <source>Polygon Properties</source>
        <translation>Свойства многоугольника</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>тип данных</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>координаты</translation>
    </message>
    <message>
        <source>edit points</source>
        <translation>править точки</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>poswidget</name>
    <message>
        <source>This bar indicates the position of the mouse.</source>
        <translation>Здесь показано положение мыши.</translation>
    </message>
</context>
<context>
    <name>propertyEdit</name>
    <message>
        <source>property</source>
        <translation>свойство</translation>
    </message>
    <message>
        <source>value</source>
        <translation>значение</translation>
    </message>
</context>
<context>
    <name>propertyEditDialog</name>
    <message>
        <source>Attributes</source>
        <translation>Атрибуты</translation>
    </message>
    <message>
        <source>attributes</source>
        <translation>атрибуты</translation>
    </message>
    <message>
        <source>delete item</source>
        <translation>удалить запись</translation>
    </message>
    <message>
        <source>add item</source>
        <translation>добавить запись</translation>
    </message>
    <message>
        <source>Ok</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>qucs</name>
    <message>
        <source>Open of MWX-File</source>
        <translation>Открытие файла MWX</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>A file outside of the schematic&apos;s folder is only named.</source>
        <translation>Файл вне папки схемы только назван.</translation>
    </message>
</context>
<context>
    <name>rExtraction</name>
    <message>
        <source>R Extraction</source>
        <translation>Экстракция R</translation>
    </message>
    <message>
        <source>The picture could not be saved.</source>
        <translation>Изображение не удалось сохранить.</translation>
    </message>
</context>
<context>
    <name>rExtractionDialog</name>
    <message>
        <source>Maskwerk R-Extraction</source>
        <translation>Maskwerk: экстракция R</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
</context>
<context>
    <name>razive</name>
    <message>
        <source>Cell Name</source>
        <translation>Имя ячейки</translation>
    </message>
    <message>
        <source>Enter Cell Name</source>
        <translation>Введите имя ячейки</translation>
    </message>
    <message>
        <source>Do you want to delete the cell %1? This can&apos;t be undone.</source>
        <translation>Удалить ячейку %1? Это действие нельзя отменить.</translation>
    </message>
    <message>
        <source>Its places in other cells go with it: %1</source>
        <translation>Вместе с ней исчезнут её размещения в других ячейках: %1</translation>
    </message>
    <message>
        <source>Texts and paths without a width stay as they were: %1</source>
        <translation>Тексты и дорожки без ширины остались прежними: %1</translation>
    </message>
    <message>
        <source>There is a cell %1 already.</source>
        <translation>Ячейка %1 уже существует.</translation>
    </message>
    <message>
        <source>The ratio must be a number from 0 to 100.</source>
        <translation>Отношение должно быть числом от 0 до 100.</translation>
    </message>
    <message>
        <source>not possible, no other cells</source>
        <translation>нельзя, других ячеек нет</translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation>Сравнить ячейку</translation>
    </message>
    <message>
        <source>Select Cell to be compared with the current cell. Different elements will be selected.</source>
        <translation>Выберите ячейку для сравнения с текущей. Отличия будут выбраны.</translation>
    </message>
    <message>
        <source>Choose layer to be separated into a new design:</source>
        <translation>Слой, который отделить в новый проект:</translation>
    </message>
    <message>
        <source>A file is still being written, abort it?</source>
        <translation>Файл ещё записывается, прервать запись?</translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>Макрос ещё выполняется, прервать его?</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>Ошибка: идёт операция. Подождите!</translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation>Командная строка</translation>
    </message>
    <message>
        <source>This statement can&apos;t be undone.</source>
        <translation>Эту инструкцию нельзя отменить.</translation>
    </message>
    <message>
        <source>Please use the boolean tool to merge many shapes.
It has a much better performance!

Do you really want to merge the selected shapes?</source>
        <translation>Чтобы объединить много фигур, возьмите логические операции.
Они намного быстрее!

Всё же объединить выбранные фигуры?</translation>
    </message>
    <message>
        <source>Do you want to delete all path elements with a width of zero or less
in all cells of the design?</source>
        <translation>Удалить все дорожки нулевой и отрицательной ширины
во всех ячейках проекта?</translation>
    </message>
    <message>
        <source>Do you want to delete all text elements in all cells of the design?</source>
        <translation>Удалить все тексты во всех ячейках проекта?</translation>
    </message>
    <message>
        <source>Do you want to delete all cells not needed in the current cell?</source>
        <translation>Удалить все ячейки, не нужные текущей?</translation>
    </message>
    <message>
        <source>Do you want to extract the current cell? All other cells will be deleted!</source>
        <translation>Извлечь текущую ячейку? Все другие ячейки будут удалены!</translation>
    </message>
    <message>
        <source>Loaded %1</source>
        <translation>Загружено: %1</translation>
    </message>
    <message>
        <source>Loading aborted.</source>
        <translation>Загрузка прервана.</translation>
    </message>
    <message>
        <source>please open from Wirewerk, the schematic window</source>
        <translation>откройте из Wirewerk, окна схемы</translation>
    </message>
    <message>
        <source>There is no file %1.</source>
        <translation>Файла %1 нет.</translation>
    </message>
    <message>
        <source>Import aborted.</source>
        <translation>Импорт прерван.</translation>
    </message>
    <message>
        <source>Imported %1</source>
        <translation>Импортировано: %1</translation>
    </message>
    <message>
        <source>Update aborted.</source>
        <translation>Обновление прервано.</translation>
    </message>
    <message>
        <source>Updated %1</source>
        <translation>Обновлено: %1</translation>
    </message>
    <message>
        <source>Saving aborted.</source>
        <translation>Сохранение прервано.</translation>
    </message>
    <message>
        <source>File %1 saved.</source>
        <translation>Файл %1 сохранён.</translation>
    </message>
    <message>
        <source>File %1 could not be saved.</source>
        <translation>Файл %1 не удалось сохранить.</translation>
    </message>
    <message>
        <source>Save writes only %1.</source>
        <translation>При сохранении записывается только %1.</translation>
    </message>
    <message>
        <source>The bundle is older: %1</source>
        <translation>Bundle старше: %1</translation>
    </message>
    <message>
        <source>Its sheets stay as they are.</source>
        <translation>Листы в нём остаются прежними.</translation>
    </message>
    <message>
        <source>The window has no file that the design can be saved to.</source>
        <translation>У окна нет файла, в который можно сохранить проект.</translation>
    </message>
    <message>
        <source>The window&apos;s file is that of another design: %1</source>
        <translation>Файл окна принадлежит другому проекту: %1</translation>
    </message>
    <message>
        <source>Open with open() instead of drawing.openFile(), or save with drawing.saveFile().</source>
        <translation>Открывайте через open() вместо drawing.openFile() или сохраняйте через drawing.saveFile().</translation>
    </message>
    <message>
        <source>Background pictures are kept in bundles only.</source>
        <translation>Фоновые изображения хранятся только в пакетах (bundle).</translation>
    </message>
    <message>
        <source>No more windows possible.</source>
        <translation>Больше окон открыть нельзя.</translation>
    </message>
    <message>
        <source>asym</source>
        <translation>асим.</translation>
    </message>
    <message>
        <source>Choose layer to be selected:</source>
        <translation>Слой, который выбрать:</translation>
    </message>
    <message>
        <source>Choose layer to be deselected:</source>
        <translation>Слой, с которого снять выбор:</translation>
    </message>
    <message>
        <source>Move selected shapes to layer:</source>
        <translation>Переместить выбранные фигуры на слой:</translation>
    </message>
    <message>
        <source>Copy selected shapes to layer:</source>
        <translation>Копировать выбранные фигуры на слой:</translation>
    </message>
    <message>
        <source>Choose layer to be extracted. All shapes on other layers will be deleted!</source>
        <translation>Слой, который извлечь. Фигуры на всех других слоях будут удалены!</translation>
    </message>
    <message>
        <source>Choose layer to be deleted in all cells of the design:</source>
        <translation>Слой, который удалить во всех ячейках проекта:</translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation>Выполнить макрос</translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation>Макрос Maskwerk</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Все файлы</translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation>Править макрос</translation>
    </message>
    <message>
        <source>python file</source>
        <translation>файл Python</translation>
    </message>
    <message>
        <source>Start Recording first!</source>
        <translation>Сначала начните запись!</translation>
    </message>
    <message>
        <source>recorded macro</source>
        <translation>записанный макрос</translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation>Прервано.</translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation>%1 уже существует.
Заменить?</translation>
    </message>
    <message>
        <source>Macro generated.</source>
        <translation>Макрос создан.</translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation>Создать макрос технологии</translation>
    </message>
    <message>
        <source>Enter first Layer to be generated:</source>
        <translation>Первый слой макроса:</translation>
    </message>
    <message>
        <source>Enter last Layer to be generated:</source>
        <translation>Последний слой макроса:</translation>
    </message>
    <message>
        <source>Generate Technology Macro: Choose Filename</source>
        <translation>Макрос технологии: имя файла</translation>
    </message>
    <message>
        <source>Generate 3d Setup Macro: Choose Filename</source>
        <translation>Макрос настройки 3D: имя файла</translation>
    </message>
    <message>
        <source>view macro</source>
        <translation>макрос вида</translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation>Импорт настроек слоёв</translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation>Копировать на</translation>
    </message>
    <message>
        <source>Copy Movement</source>
        <translation>Сдвиг копии</translation>
    </message>
    <message>
        <source>Round</source>
        <translation>Округление</translation>
    </message>
    <message>
        <source>Round to a multiply of:</source>
        <translation>Округлить до кратного:</translation>
    </message>
    <message>
        <source>Snap</source>
        <translation>Привязка</translation>
    </message>
    <message>
        <source>Snap with a radius of:</source>
        <translation>Привязка в радиусе:</translation>
    </message>
    <message>
        <source>Remove small Edges</source>
        <translation>Убрать короткие рёбра</translation>
    </message>
    <message>
        <source>Remove Edges smaller than:</source>
        <translation>Убрать рёбра короче:</translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation>Срезать острые углы</translation>
    </message>
    <message>
        <source>Insertion size:</source>
        <translation>Размер вставки:</translation>
    </message>
    <message>
        <source>Printing aborted.</source>
        <translation>Печать прервана.</translation>
    </message>
    <message>
        <source>Printing...</source>
        <translation>Печать...</translation>
    </message>
    <message>
        <source>Printing completed.</source>
        <translation>Печать закончена.</translation>
    </message>
    <message>
        <source>Printing failed.</source>
        <translation>Печать не удалась.</translation>
    </message>
    <message>
        <source>Printing completed</source>
        <translation>Печать закончена</translation>
    </message>
    <message>
        <source>Save Screen Shot</source>
        <translation>Сохранить снимок экрана</translation>
    </message>
    <message>
        <source>3D data/screenshot save dialog</source>
        <translation>Данные 3D/снимок экрана</translation>
    </message>
    <message>
        <source>not possible, no independent cell</source>
        <translation>нельзя, независимых ячеек нет</translation>
    </message>
    <message>
        <source>No independent cell! Do you want to use selected elements instead?</source>
        <translation>Независимых ячеек нет! Взять вместо них выбранные элементы?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Да</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Нет</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>Сохранить изменения документа?</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
    <message>
        <source>Nothing selected!</source>
        <translation>Ничего не выбрано!</translation>
    </message>
    <message>
        <source>No placed cell is selected.</source>
        <translation>Не выбрана ни одна размещённая ячейка.</translation>
    </message>
    <message>
        <source>Unclear selection!</source>
        <translation>Выбор неоднозначен!</translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation>ссылок нет</translation>
    </message>
    <message>
        <source>don&apos;t generate</source>
        <translation>не создавать</translation>
    </message>
    <message>
        <source>Shapes that can&apos;t be treated stay as they were: %1</source>
        <translation>Фигуры, которые нельзя обработать, остались прежними: %1</translation>
    </message>
    <message>
        <source>Some shapes stay apart, since their datatypes differ. Masks have them on different layers.</source>
        <translation>Фигуры остались раздельными, так как их типы данных различны. В масках они лежат на разных слоях.</translation>
    </message>
    <message>
        <source>Slots need a length or a distance!</source>
        <translation>Щелям нужна длина или расстояние!</translation>
    </message>
    <message>
        <source>Shapes that touched or overlapped may be apart now. Size Layer keeps them together.</source>
        <translation>Фигуры, которые соприкасались или перекрывались, теперь могут быть разделены. «Изменить размер слоя» сохраняет их вместе.</translation>
    </message>
    <message>
        <source>Remove overlapping shapes on layer:</source>
        <translation>Убрать перекрытия на слое:</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>Найти образец</translation>
    </message>
    <message>
        <source>Please selected a single rectangle
to define the pattern to be searched
in the current displayed cell!</source>
        <translation>Выберите один прямоугольник,
который задаёт образец для поиска
в показанной ячейке!</translation>
    </message>
    <message>
        <source>Cell Select</source>
        <translation>Выбор ячейки</translation>
    </message>
    <message>
        <source>About Maskwerk</source>
        <translation>О Maskwerk</translation>
    </message>
    <message>
        <source>Maskwerk edits the layouts of integrated circuits and photomasks.
Build %1</source>
        <translation>Maskwerk редактирует топологию микросхем и фотошаблонов.
Сборка %1</translation>
    </message>
    <message>
        <source>No other layout window found! Open it with &apos;file/new&apos;</source>
        <translation>Других окон топологии нет! Откройте окно командой «файл/новый»</translation>
    </message>
    <message>
        <source>The scale must be above zero.</source>
        <translation>Масштаб должен быть больше нуля.</translation>
    </message>
    <message>
        <source>The selected elements have an area of: </source>
        <translation>Площадь выбранных элементов: </translation>
    </message>
    <message>
        <source>An operation is still running, abort it?</source>
        <translation>Операция ещё идёт, прервать её?</translation>
    </message>
    <message>
        <source>Cells of the design replace others that are there:
%1
Do you want to replace them?</source>
        <translation>Ячейки проекта заменят другие, которые там уже есть:
%1
Заменить их?</translation>
    </message>
    <message>
        <source>This replaces %1 cells of the design, and can&apos;t be undone: %2
Do you want to replace them?</source>
        <translation>Будут заменены ячейки проекта (%1), отменить это нельзя: %2
Заменить их?</translation>
    </message>
    <message>
        <source>This replaces %1 cell of the design, and can&apos;t be undone: %2
Do you want to replace it?</source>
        <translation>Будет заменена %1 ячейка проекта, отменить это нельзя: %2
Заменить её?</translation>
    </message>
    <message>
        <source>Current cell saved: %1</source>
        <translation>Текущая ячейка сохранена: %1</translation>
    </message>
    <message>
        <source>The file lacks something of the design:
%1
Close the design all the same?</source>
        <translation>В файле не хватает части проекта:
%1
Всё равно закрыть проект?</translation>
    </message>
    <message>
        <source>The design stays open: only a part of it was saved.</source>
        <translation>Проект остаётся открытым: сохранена только его часть.</translation>
    </message>
    <message>
        <source>%1 has changed since it was opened or saved here.
Do you want to replace it?</source>
        <translation>%1 изменился с тех пор, как был здесь открыт или сохранён.
Заменить его?</translation>
    </message>
    <message>
        <source>Saved with the error markers of rule checks: %1</source>
        <translation>Сохранено с метками ошибок проверки правил: %1</translation>
    </message>
    <message>
        <source>File %1 saved</source>
        <translation>Файл %1 сохранён</translation>
    </message>
    <message>
        <source>File %1 could not be loaded.</source>
        <translation>Не удалось загрузить файл %1.</translation>
    </message>
    <message>
        <source>The other window did not hand over its copy.</source>
        <translation>Другое окно не передало свою копию.</translation>
    </message>
    <message>
        <source>%1 is no macro: its first line has to be #!/usr/bin/razive</source>
        <translation>%1 — не макрос: первой строкой должно быть #!/usr/bin/razive</translation>
    </message>
    <message>
        <source>Only the program itself runs Python files.</source>
        <translation>Файлы Python выполняет только сама программа.</translation>
    </message>
    <message>
        <source>Extracted devices deleted: %1</source>
        <translation>Удалено извлечённых приборов: %1</translation>
    </message>
    <message>
        <source>No extracted devices in the cell %1.</source>
        <translation>В ячейке %1 нет извлечённых приборов.</translation>
    </message>
    <message>
        <source>It has cells that nobody drew: %1</source>
        <translation>В нём есть ячейки, которые никто не рисовал: %1</translation>
    </message>
    <message>
        <source>Layer List</source>
        <translation>Список слоёв</translation>
    </message>
    <message>
        <source>Deleted. &quot;%1&quot; brings it back.</source>
        <translation>Удалено. «%1» вернёт удалённое.</translation>
    </message>
    <message>
        <source>Nothing deleted. Press Escape, and click what is to go.</source>
        <translation>Ничего не удалено. Нажмите Escape и щёлкните то, что нужно удалить.</translation>
    </message>
    <message>
        <source>Set Place Mode loads a netlist into the open design.</source>
        <translation>«Режим размещения» загружает нетлист в открытый проект.</translation>
    </message>
    <message>
        <source>A macro is being recorded. Do you want to discard it?</source>
        <translation>Идёт запись макроса. Отбросить её?</translation>
    </message>
    <message>
        <source>Save As writes SVG.</source>
        <translation>SVG записывает команда «Сохранить как».</translation>
    </message>
    <message>
        <source>Links lead to files that aren&apos;t there yet:
%1
Do you want to save the design there?</source>
        <translation>Ссылки ведут к файлам, которых ещё нет:
%1
Сохранить проект там?</translation>
    </message>
    <message>
        <source>What was done before can&apos;t be undone any more.</source>
        <translation>Сделанное раньше больше нельзя отменить.</translation>
    </message>
    <message>
        <source>Its cell is %1.</source>
        <translation>Его ячейка: %1.</translation>
    </message>
    <message>
        <source>The error markers of rule checks are saved, too: &quot;Clear DRC&quot; in &quot;DRC Setup&quot; removes those of the current cell.</source>
        <translation>Метки ошибок проверки правил тоже сохраняются: &quot;Очистить DRC&quot; в &quot;Настройка DRC&quot; убирает метки текущей ячейки.</translation>
    </message>
    <message>
        <source>The selected shapes are circles now. Undo takes that back.</source>
        <translation>Выбранные фигуры теперь окружности. «Отменить» вернёт их.</translation>
    </message>
    <message>
        <source>The schematic window opens it.</source>
        <translation>Его открывает окно схемы.</translation>
    </message>
    <message>
        <source>New designs have your own layers, not those of the bundle.</source>
        <translation>У новых проектов ваши собственные слои, а не слои bundle.</translation>
    </message>
    <message>
        <source>All masks and new designs have these layers now.</source>
        <translation>Теперь эти слои есть во всех масках и новых проектах.</translation>
    </message>
    <message>
        <source>The bundle loses the cells that the design no longer has.</source>
        <translation>Из пакета (bundle) пропадут ячейки, которых больше нет в проекте.</translation>
    </message>
</context>
<context>
    <name>resistorMode</name>
    <message>
        <source>This conductor has too many shapes for the calculation of a resistance.</source>
        <translation>У этого проводника слишком много фигур для расчёта сопротивления.</translation>
    </message>
</context>
<context>
    <name>rotateDialog</name>
    <message>
        <source>rotate</source>
        <translation>повернуть</translation>
    </message>
    <message>
        <source>Enter angle:</source>
        <translation>Угол:</translation>
    </message>
    <message>
        <source>Center of Rotation</source>
        <translation>Центр поворота</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>routeMode</name>
    <message>
        <source>Error: The area holds too many vias.</source>
        <translation>Ошибка: в области слишком много переходных отверстий.</translation>
    </message>
    <message>
        <source>No room for Route Adjust: the neighbours are closer than the layer allows.</source>
        <translation>Нет места для «Подгонка трассы»: соседние фигуры ближе, чем допускает слой.</translation>
    </message>
    <message>
        <source>%1 is no conductor.</source>
        <translation>%1 — не проводник.</translation>
    </message>
</context>
<context>
    <name>schematic</name>
    <message>
        <source>Components</source>
        <translation>Компоненты</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>Схема</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>Сохранить изменения документа?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Да</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Нет</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
    <message>
        <source>Maskwerk: Schematic </source>
        <translation>Maskwerk: схема </translation>
    </message>
    <message>
        <source>Schematic_</source>
        <translation>Схема_</translation>
    </message>
    <message>
        <source>The page could not be printed.</source>
        <translation>Страницу не удалось напечатать.</translation>
    </message>
    <message>
        <source>screenshot save dialog</source>
        <translation>сохранение снимка экрана</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>Файл %1 записать нельзя.</translation>
    </message>
    <message>
        <source>Sheet Name</source>
        <translation>Имя листа</translation>
    </message>
    <message>
        <source>There is a sheet %1 already.</source>
        <translation>Лист %1 уже существует.</translation>
    </message>
    <message>
        <source>Enter Sheet Name</source>
        <translation>Введите имя листа</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Pan Tools</source>
        <translation>Прокрутка</translation>
    </message>
    <message>
        <source>Sheet Select</source>
        <translation>Выбор листа</translation>
    </message>
    <message>
        <source>Draw</source>
        <translation>Рисование</translation>
    </message>
    <message>
        <source>Edit</source>
        <translation>Правка</translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation>Перемещение по чертежу</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>Файлы</translation>
    </message>
    <message>
        <source>Sheet</source>
        <translation>Лист</translation>
    </message>
    <message>
        <source>File</source>
        <translation>Файл</translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation>Масштаб</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Справка</translation>
    </message>
    <message>
        <source>This format can&apos;t hold all of the schematic: save it as &quot;mwx&quot;, too.</source>
        <translation>Этот формат не вмещает всю схему: сохраните её также как &quot;mwx&quot;.</translation>
    </message>
    <message>
        <source>Pins have moved: check the wires of the block.</source>
        <translation>Выводы сместились: проверьте провода блока.</translation>
    </message>
    <message>
        <source>It is placed as %1</source>
        <translation>Он размещён как %1</translation>
    </message>
    <message>
        <source>Changed in this schematic only. The library %1 keeps its component %2.</source>
        <translation>Изменено только в этой схеме. Библиотека %1 сохраняет свой компонент %2.</translation>
    </message>
    <message>
        <source>Component %1 of the library %2 can be placed.</source>
        <translation>Компонент %1 библиотеки %2 можно размещать.</translation>
    </message>
    <message>
        <source>Each sheet is saved by itself. Still to be saved: %1</source>
        <translation>Каждый лист сохраняется отдельно. Ещё не сохранены: %1</translation>
    </message>
    <message>
        <source>%1 doesn&apos;t have these sheets yet:
%2
Do you want to save them there, too?</source>
        <translation>В %1 ещё нет этих листов:
%2
Сохранить их и туда?</translation>
    </message>
    <message>
        <source>The sheets of %1 are open already, with all later changes.
Do you want to open them as the file has them, too?</source>
        <translation>Листы %1 уже открыты, со всеми последующими изменениями.
Открыть их также в том виде, в каком они сохранены в файле?</translation>
    </message>
    <message>
        <source>To change %1 alone, choose Close Design and open it again.</source>
        <translation>Чтобы изменить только %1, выберите «Закрыть проект» и откройте файл снова.</translation>
    </message>
    <message>
        <source>%1 has joined the sheets that were open. Save writes all of them.</source>
        <translation>%1 добавлен к открытым листам. «Сохранить» записывает их все.</translation>
    </message>
    <message>
        <source>It also has the other open sheets: %1</source>
        <translation>В нём и другие открытые листы: %1</translation>
    </message>
    <message>
        <source>Do you want to delete the sheet %1? This can&apos;t be undone.</source>
        <translation>Удалить лист %1? Это действие нельзя отменить.</translation>
    </message>
</context>
<context>
    <name>schematicDisplay</name>
    <message>
        <source>Unknown file format!</source>
        <translation>Неизвестный формат файла!</translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: its schematic is busy</source>
        <translation>«%1» пропущено: его схема занята</translation>
    </message>
    <message>
        <source>Schematic: Open File</source>
        <translation>Схема: открыть файл</translation>
    </message>
    <message>
        <source>Schematic: Save File</source>
        <translation>Схема: сохранить файл</translation>
    </message>
    <message>
        <source>Save of Netlist-File</source>
        <translation>Сохранение нетлиста</translation>
    </message>
    <message>
        <source>Format:</source>
        <translation>Формат:</translation>
    </message>
    <message>
        <source>The netlist lacks devices whose component is in no open library.</source>
        <translation>В нетлисте нет приборов, компонент которых отсутствует в открытых библиотеках.</translation>
    </message>
    <message>
        <source>Unknown netlist format.</source>
        <translation>Неизвестный формат нетлиста.</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Set Name</source>
        <translation>Задать имя</translation>
    </message>
    <message>
        <source>Edit</source>
        <translation>Правка</translation>
    </message>
    <message>
        <source>Move Label</source>
        <translation>Переместить надпись</translation>
    </message>
    <message>
        <source>Move</source>
        <translation>Переместить</translation>
    </message>
    <message>
        <source>Copy</source>
        <translation>Копировать</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>Повернуть</translation>
    </message>
    <message>
        <source>Mirror</source>
        <translation>Отразить</translation>
    </message>
    <message>
        <source>Cut</source>
        <translation>Разрезать</translation>
    </message>
    <message>
        <source>Set Color</source>
        <translation>Задать цвет</translation>
    </message>
    <message>
        <source>Remove Global</source>
        <translation>Снять признак глобального</translation>
    </message>
    <message>
        <source>Set Global</source>
        <translation>Сделать глобальным</translation>
    </message>
    <message>
        <source>Delete</source>
        <translation>Удалить</translation>
    </message>
    <message>
        <source>Copy to Clipboard</source>
        <translation>Копировать в буфер обмена</translation>
    </message>
    <message>
        <source>Edit Parameter</source>
        <translation>Изменить параметры</translation>
    </message>
    <message>
        <source>Show Schematic</source>
        <translation>Показать схему</translation>
    </message>
    <message>
        <source>Paste from Clipboard</source>
        <translation>Вставить из буфера обмена</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
    <message>
        <source>Change Component to </source>
        <translation>Заменить компонент на </translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: it would contain itself</source>
        <translation>«%1» пропущено: оно содержало бы само себя</translation>
    </message>
    <message>
        <source>The ports of a block have changed: &quot;Use as Component&quot; there.</source>
        <translation>Порты блока изменились: выполните там «Использовать как компонент».</translation>
    </message>
    <message>
        <source>The ports of a block have changed: set a new symbol for its component.</source>
        <translation>Порты блока изменились: задайте новый символ его компоненту.</translation>
    </message>
    <message>
        <source>The netlist text of a component names pins that its symbol lacks.</source>
        <translation>Текст нетлиста компонента называет выводы, которых нет в его символе.</translation>
    </message>
    <message>
        <source>A block lies in itself: its netlist has no end.</source>
        <translation>Блок содержит сам себя: его нетлист не имеет конца.</translation>
    </message>
    <message>
        <source>Another device has the name &quot;%1&quot;</source>
        <translation>Имя «%1» уже есть у другого прибора</translation>
    </message>
    <message>
        <source>Different components define a sub-circuit of the same name: simulators take one of them.</source>
        <translation>Разные компоненты определяют подсхему с одним именем: симуляторы берут одну из них.</translation>
    </message>
    <message>
        <source>Add Port</source>
        <translation>Добавить порт</translation>
    </message>
    <message>
        <source>Enter Name:</source>
        <translation>Введите имя:</translation>
    </message>
    <message>
        <source>Add Busport</source>
        <translation>Добавить порт шины</translation>
    </message>
    <message>
        <source>A wire passes a pin that it isn&apos;t connected with.</source>
        <translation>Провод проходит через вывод, но не соединён с ним.</translation>
    </message>
    <message>
        <source>A wire has a name that no port of its bus has. Commas separate names: a0,a1,a2.</source>
        <translation>У провода имя, которого нет ни у одного порта его шины. Имена разделяются запятыми: a0,a1,a2.</translation>
    </message>
    <message>
        <source>Both pins of %1 are connected with each other.</source>
        <translation>Оба вывода %1 соединены друг с другом.</translation>
    </message>
    <message>
        <source>Enter Nodes to be connected, separated by &apos;,&apos;:</source>
        <translation>Введите соединяемые узлы через «,»:</translation>
    </message>
    <message>
        <source>Add Text</source>
        <translation>Добавить текст</translation>
    </message>
    <message>
        <source>Enter Text:</source>
        <translation>Текст:</translation>
    </message>
    <message>
        <source>Simulators read only the beginning of a value such as 4k7 or 4,7k: write 4.7k.</source>
        <translation>Симуляторы читают только начало таких значений, как 4k7 или 4,7k: пишите 4.7k.</translation>
    </message>
    <message>
        <source>A value names a parameter that only a placed block has.</source>
        <translation>Значение называет параметр, который есть только у размещённого блока.</translation>
    </message>
    <message>
        <source>Different models have the same name: simulators take one of them.</source>
        <translation>Разные модели имеют одно и то же имя: симуляторы берут одну из них.</translation>
    </message>
    <message>
        <source>A value is empty.</source>
        <translation>Значение пусто.</translation>
    </message>
    <message>
        <source>The schematic uses an open library. Another one of the same name lies beside it: to use that, open it with &quot;Add Library&quot;.</source>
        <translation>Схема использует открытую библиотеку. Рядом с ней лежит другая с тем же именем: чтобы использовать её, откройте её командой «Добавить библиотеку».</translation>
    </message>
    <message>
        <source>%1 instead of %2</source>
        <translation>%1 вместо %2</translation>
    </message>
    <message>
        <source>The net keeps the name of its port: set that one</source>
        <translation>Цепь сохраняет имя своего порта: измените его</translation>
    </message>
    <message>
        <source>The ground inside a block is one of its ports, and nothing is connected to that.</source>
        <translation>Земля внутри блока — один из его портов, а к нему ничего не подключено.</translation>
    </message>
    <message>
        <source>Several libraries have the name that the schematic gives. The open one counts, and of several the first: remove it to use another one.</source>
        <translation>Несколько библиотек имеют имя, указанное в схеме. Действует открытая, а из нескольких — первая: удалите её, чтобы использовать другую.</translation>
    </message>
    <message>
        <source>The netlist lacks a value of a device: this format has no place for it.</source>
        <translation>В списке цепей нет одного из значений элемента: в этом формате для него нет места.</translation>
    </message>
    <message>
        <source>All %1 labels of the net have the new name. Label Node changes only one.</source>
        <translation>Изменены все имена цепи: %1. «Назвать узел» меняет только одно.</translation>
    </message>
    <message>
        <source>Click a wire or a pin.</source>
        <translation>Щёлкните провод или вывод.</translation>
    </message>
    <message>
        <source>Not in the netlist: %1</source>
        <translation>Нет в нетлисте: %1</translation>
    </message>
    <message>
        <source>%1 is called %2 here now. Undo brings the name back.</source>
        <translation>%1 здесь теперь называется %2. Отмена вернёт имя.</translation>
    </message>
</context>
<context>
    <name>schematicPage</name>
    <message>
        <source>def. pin</source>
        <translation>вывод</translation>
    </message>
    <message>
        <source>def. dev</source>
        <translation>прибор</translation>
    </message>
    <message>
        <source>def. text</source>
        <translation>текст</translation>
    </message>
    <message>
        <source>def. inst.</source>
        <translation>экземпляр</translation>
    </message>
    <message>
        <source>wire color</source>
        <translation>цвет проводов</translation>
    </message>
    <message>
        <source>bus color</source>
        <translation>цвет шин</translation>
    </message>
    <message>
        <source>For imported symbols only</source>
        <translation>Только для импортированных символов</translation>
    </message>
</context>
<context>
    <name>scriptChange</name>
    <message>
        <source>What this script has done can&apos;t be undone.</source>
        <translation>Сделанное этим скриптом нельзя отменить.</translation>
    </message>
</context>
<context>
    <name>selectCell</name>
    <message>
        <source>and more ...</source>
        <translation>и другие ...</translation>
    </message>
</context>
<context>
    <name>selectCellDialog</name>
    <message>
        <source>Select Cell</source>
        <translation>Выбор ячейки</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>selectElement</name>
    <message>
        <source>and more ...</source>
        <translation>и другие ...</translation>
    </message>
    <message>
        <source>list selected elements only</source>
        <translation>только выбранные элементы</translation>
    </message>
</context>
<context>
    <name>selectElementDialog</name>
    <message>
        <source>Select Element</source>
        <translation>Выбор элемента</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>selectGridDialog</name>
    <message>
        <source>Select Grid</source>
        <translation>Выбор сетки</translation>
    </message>
    <message>
        <source>In this dialog the Grid and the Offset of the Grid can be adjusted.</source>
        <translation>Здесь задаются сетка и её смещение.</translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation>автоматическая сетка</translation>
    </message>
    <message>
        <source>grid</source>
        <translation>сетка</translation>
    </message>
    <message>
        <source>offset</source>
        <translation>смещение</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
    <message>
        <source>minimum grid</source>
        <translation>наименьшая сетка</translation>
    </message>
</context>
<context>
    <name>selectLabeledShapesDialog</name>
    <message>
        <source>Select Labeled Shapes</source>
        <translation>Выбор подписанных фигур</translation>
    </message>
    <message>
        <source>text layer</source>
        <translation>слой текстов</translation>
    </message>
    <message>
        <source>label</source>
        <translation>подпись</translation>
    </message>
    <message>
        <source>(leave empty for all labels)</source>
        <translation>(пусто — все подписи)</translation>
    </message>
    <message>
        <source>shape layer</source>
        <translation>слой фигур</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>selectLayerDialog</name>
    <message>
        <source>choose layer</source>
        <translation>выбрать слой</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>selectStatistic</name>
    <message>
        <source>path</source>
        <translation>путь</translation>
    </message>
    <message>
        <source>box</source>
        <translation>прямоугольник</translation>
    </message>
    <message>
        <source>polygon</source>
        <translation>многоугольник</translation>
    </message>
    <message>
        <source>text</source>
        <translation>текст</translation>
    </message>
    <message>
        <source>vertex</source>
        <translation>вершина</translation>
    </message>
    <message>
        <source>none</source>
        <translation>нет</translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation>Фигуры</translation>
    </message>
    <message>
        <source>References</source>
        <translation>Ссылки</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>Слой</translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation>Статистика выбора</translation>
    </message>
</context>
<context>
    <name>selectViewDialog</name>
    <message>
        <source>OpenAccess View</source>
        <translation>Вид OpenAccess</translation>
    </message>
    <message>
        <source>Library</source>
        <translation>Библиотека</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>Ячейка</translation>
    </message>
    <message>
        <source>View</source>
        <translation>Вид</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>selectwidget</name>
    <message>
        <source>This bar indicates all selected element in the actual cell.</source>
        <translation>Здесь показано, сколько выбрано в ячейке.</translation>
    </message>
</context>
<context>
    <name>setUserunitDialog</name>
    <message>
        <source>Set User Units</source>
        <translation>Единицы пользователя</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>setup</name>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
</context>
<context>
    <name>setupWindow</name>
    <message>
        <source>Select Font</source>
        <translation>Выбор шрифта</translation>
    </message>
    <message>
        <source>Supported Formats</source>
        <translation>Возможные форматы</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>Все файлы</translation>
    </message>
    <message>
        <source>choose oa plugin</source>
        <translation>выбрать модуль OpenAccess</translation>
    </message>
    <message>
        <source>plug ins</source>
        <translation>модули</translation>
    </message>
    <message>
        <source>all files</source>
        <translation>все файлы</translation>
    </message>
    <message>
        <source>Choose Macro Directory</source>
        <translation>Выбор папки макросов</translation>
    </message>
    <message>
        <source>Choose Autostart Macro</source>
        <translation>Выбор макроса при запуске</translation>
    </message>
    <message>
        <source>automatic</source>
        <translation>автоматически</translation>
    </message>
    <message>
        <source>always as blocks</source>
        <translation>всегда блоками</translation>
    </message>
    <message>
        <source>always as list</source>
        <translation>всегда списком</translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation>Фигуры</translation>
    </message>
    <message>
        <source>Fileformat</source>
        <translation>Форматы файлов</translation>
    </message>
    <message>
        <source>Design</source>
        <translation>Проект</translation>
    </message>
    <message>
        <source>Display</source>
        <translation>Показ</translation>
    </message>
    <message>
        <source>User Interface</source>
        <translation>Интерфейс</translation>
    </message>
    <message>
        <source>Macro</source>
        <translation>Макросы</translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation>Нетлист</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>Схема</translation>
    </message>
    <message>
        <source>Misc</source>
        <translation>Разное</translation>
    </message>
    <message>
        <source>Database units of %1 m are too coarse for this design: %2 shapes vanish, and %3 others change. Undo can&apos;t bring them back. Change the unit all the same?</source>
        <translation>Единицы базы данных по %1 м слишком грубы для этого проекта: фигур исчезнет: %2, изменится: %3. Отмена их не вернёт. Всё равно изменить единицу?</translation>
    </message>
    <message>
        <source>In database units</source>
        <translation>В единицах базы данных</translation>
    </message>
    <message>
        <source>Maskwerk</source>
        <translation>Maskwerk</translation>
    </message>
</context>
<context>
    <name>setupWindowDialog</name>
    <message>
        <source>setup</source>
        <translation>настройки</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Справка</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>sfiledialog</name>
    <message>
        <source>All Files</source>
        <translation>Все файлы</translation>
    </message>
    <message>
        <source>supported Formats</source>
        <translation>Возможные форматы</translation>
    </message>
    <message>
        <source>Open</source>
        <translation>Открыть</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>Сохранить</translation>
    </message>
    <message>
        <source>Import to Library</source>
        <translation>Импорт в библиотеку</translation>
    </message>
</context>
<context>
    <name>shapesPage</name>
    <message>
        <source>general</source>
        <translation>общее</translation>
    </message>
    <message>
        <source>shape constraint</source>
        <translation>углы фигур</translation>
    </message>
    <message>
        <source>all angle</source>
        <translation>любые углы</translation>
    </message>
    <message>
        <source>fine angle (5°)</source>
        <translation>точные углы (5°)</translation>
    </message>
    <message>
        <source>polygon checks</source>
        <translation>проверки многоугольников</translation>
    </message>
    <message>
        <source>remove not needed points</source>
        <translation>убирать ненужные точки</translation>
    </message>
    <message>
        <source>fix self-intersecting polygons</source>
        <translation>исправлять самопересечения</translation>
    </message>
    <message>
        <source>If unsure, say yes.</source>
        <translation>Если не уверены, ответьте «да».</translation>
    </message>
    <message>
        <source>defaults</source>
        <translation>по умолчанию</translation>
    </message>
    <message>
        <source>path</source>
        <translation>путь</translation>
    </message>
    <message>
        <source>width</source>
        <translation>ширина</translation>
    </message>
    <message>
        <source>caps</source>
        <translation>концы</translation>
    </message>
    <message>
        <source>no caps</source>
        <translation>без выступов</translation>
    </message>
    <message>
        <source>round caps</source>
        <translation>круглые концы</translation>
    </message>
    <message>
        <source>square caps</source>
        <translation>квадратные концы</translation>
    </message>
    <message>
        <source>text</source>
        <translation>текст</translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation>меньше нуля: без масштаба</translation>
    </message>
    <message>
        <source>presentation</source>
        <translation>вид</translation>
    </message>
    <message>
        <source>left</source>
        <translation>лево</translation>
    </message>
    <message>
        <source>mid</source>
        <translation>середина</translation>
    </message>
    <message>
        <source>right</source>
        <translation>право</translation>
    </message>
    <message>
        <source>top</source>
        <translation>верх</translation>
    </message>
    <message>
        <source>center</source>
        <translation>центр</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>низ</translation>
    </message>
    <message>
        <source>angle resolution</source>
        <translation>шаг угла</translation>
    </message>
    <message>
        <source>angle/point</source>
        <translation>угол/точка</translation>
    </message>
    <message>
        <source>bezier iteration</source>
        <translation>шаги Безье</translation>
    </message>
    <message>
        <source>Degrees from one point of a circle to the next</source>
        <translation>Градусы от одной точки окружности до следующей</translation>
    </message>
    <message>
        <source>Also corners that lie less than 2 database units beside an edge: a file with fine curves differs a little when it has been opened and saved.</source>
        <translation>Также углы, лежащие ближе 2 единиц базы данных к ребру: файл с мелкими кривыми немного изменится, если его открыть и сохранить.</translation>
    </message>
</context>
<context>
    <name>sheet</name>
    <message>
        <source>Pins have lost their connections: check the wires.</source>
        <translation>Выводы потеряли соединения: проверьте провода.</translation>
    </message>
</context>
<context>
    <name>shortKeyButton</name>
    <message>
        <source>none</source>
        <translation>нет</translation>
    </message>
</context>
<context>
    <name>sizeLayerDialog</name>
    <message>
        <source>Size Layer</source>
        <translation>Изменить размер слоя</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation>изменить размер</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>sizeadjustDialog</name>
    <message>
        <source>Sizeadjust</source>
        <translation>Изменить размер</translation>
    </message>
    <message>
        <source>value</source>
        <translation>значение</translation>
    </message>
    <message>
        <source>asymmetric sizing</source>
        <translation>размер по осям</translation>
    </message>
    <message>
        <source>value X</source>
        <translation>значение X</translation>
    </message>
    <message>
        <source>value Y</source>
        <translation>значение Y</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>slotSelectDialog</name>
    <message>
        <source>Insert Slots</source>
        <translation>Вставить щели</translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation>ширина и минимальное расстояние</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>source</name>
    <message>
        <source>Non orthogonal transformations are not possible</source>
        <translation>Неортогональные преобразования невозможны</translation>
    </message>
    <message>
        <source>invalid code %1</source>
        <translation>недопустимый код %1</translation>
    </message>
    <message>
        <source>invalid code</source>
        <translation>недопустимый код</translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation>Файл пуст.</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>Файл повреждён.</translation>
    </message>
    <message>
        <source>Open of SOURCE-File</source>
        <translation>Открытие файла SOURCE</translation>
    </message>
    <message>
        <source>Import of SOURCE-File</source>
        <translation>Импорт файла SOURCE</translation>
    </message>
    <message>
        <source>Update with SOURCE-File</source>
        <translation>Обновление из файла SOURCE</translation>
    </message>
    <message>
        <source>Too many cells with the same name.</source>
        <translation>Слишком много ячеек с одним именем.</translation>
    </message>
    <message>
        <source>SOURCE is setup with a different database unit, database units fitted.</source>
        <translation>Для SOURCE задана другая единица базы, единицы базы пересчитаны.</translation>
    </message>
    <message>
        <source>Save of SOURCE-File</source>
        <translation>Сохранение файла SOURCE</translation>
    </message>
    <message>
        <source>The design is too large for the database unit of SOURCE.</source>
        <translation>Проект слишком велик для единицы базы SOURCE.</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>Файл неполный.</translation>
    </message>
    <message>
        <source>Text is too long, its end is not saved.</source>
        <translation>Текст слишком длинный, его конец не сохраняется.</translation>
    </message>
    <message>
        <source>Text has characters that the file lacks.</source>
        <translation>В тексте есть символы, которых нет в файле.</translation>
    </message>
    <message>
        <source>Text is too large for the file, it is saved smaller.</source>
        <translation>Текст слишком велик для файла и сохраняется меньшим.</translation>
    </message>
    <message>
        <source>Polygon cannot be saved.</source>
        <translation>Многоугольник нельзя сохранить.</translation>
    </message>
    <message>
        <source>Path cannot be saved.</source>
        <translation>Путь нельзя сохранить.</translation>
    </message>
    <message>
        <source>cellref magnification is ignored</source>
        <translation>Увеличение ссылки на ячейку не учитывается</translation>
    </message>
    <message>
        <source>The array is too large for its spacings, which are changed.</source>
        <translation>Массив слишком велик для своих шагов, они изменены.</translation>
    </message>
    <message>
        <source>Out of Range (write signed word)</source>
        <translation>Вне диапазона (слово со знаком)</translation>
    </message>
</context>
<context>
    <name>statistic</name>
    <message>
        <source>filename</source>
        <translation>имя файла</translation>
    </message>
    <message>
        <source>Design Statistic</source>
        <translation>Статистика проекта</translation>
    </message>
    <message>
        <source>cells</source>
        <translation>ячейки</translation>
    </message>
    <message>
        <source>top cells</source>
        <translation>верхние ячейки</translation>
    </message>
    <message>
        <source>cellref arrays</source>
        <translation>массивы ячеек</translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation>ссылки</translation>
    </message>
    <message>
        <source>path</source>
        <translation>путь</translation>
    </message>
    <message>
        <source>box</source>
        <translation>прямоугольник</translation>
    </message>
    <message>
        <source>polygon</source>
        <translation>многоугольник</translation>
    </message>
    <message>
        <source>text</source>
        <translation>текст</translation>
    </message>
    <message>
        <source>vertex</source>
        <translation>вершина</translation>
    </message>
    <message>
        <source>current cells</source>
        <translation>текущая ячейка</translation>
    </message>
    <message>
        <source>cell name</source>
        <translation>имя ячейки</translation>
    </message>
    <message>
        <source>size</source>
        <translation>размер</translation>
    </message>
    <message>
        <source>minimum</source>
        <translation>минимум</translation>
    </message>
    <message>
        <source>maximum</source>
        <translation>максимум</translation>
    </message>
</context>
<context>
    <name>stretchedReferences</name>
    <message>
        <source>A block that isn&apos;t in the file can&apos;t be stretched.</source>
        <translation>Блок, которого нет в файле, нельзя растянуть.</translation>
    </message>
</context>
<context>
    <name>svg</name>
    <message>
        <source>This is not an SVG file/Unknown main entry</source>
        <translation>Это не файл SVG/Неизвестная основная запись</translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation>Длины вне диапазона.</translation>
    </message>
    <message>
        <source>(line %1)</source>
        <translation>(строка %1)</translation>
    </message>
    <message>
        <source>unknown/unsupported element</source>
        <translation>неизвестный/неподдерживаемый элемент</translation>
    </message>
    <message>
        <source>unknown/unsupported transformation</source>
        <translation>неизвестное/неподдерживаемое преобразование</translation>
    </message>
    <message>
        <source>Groups are nested too deeply.</source>
        <translation>Слишком глубокая вложенность групп.</translation>
    </message>
    <message>
        <source>unknown/unsupported subelement</source>
        <translation>неизвестный/неподдерживаемый вложенный элемент</translation>
    </message>
    <message>
        <source>referenced cell not found</source>
        <translation>ячейка ссылки не найдена</translation>
    </message>
    <message>
        <source>Open of SVG-File</source>
        <translation>Открытие файла SVG</translation>
    </message>
    <message>
        <source>Import of SVG-File</source>
        <translation>Импорт файла SVG</translation>
    </message>
    <message>
        <source>Update with SVG-File</source>
        <translation>Обновление из файла SVG</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>Не удаётся открыть файл.</translation>
    </message>
    <message>
        <source>Lengths with other units than px are not supported.</source>
        <translation>Длины в единицах, кроме px, не поддерживаются.</translation>
    </message>
    <message>
        <source>Hierarchical design can not be display by some svg viewers.</source>
        <translation>Некоторые программы просмотра SVG не показывают иерархические проекты.</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>Массив слишком велик для файла, данные потеряны!</translation>
    </message>
    <message>
        <source>Cellrefarrays saved as cellrefs</source>
        <translation>Массивы ячеек сохранены как ссылки</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>циклическая ссылка ячеек, сохранить нельзя</translation>
    </message>
    <message>
        <source>Save of SVG-File</source>
        <translation>Сохранение файла SVG</translation>
    </message>
    <message>
        <source>Skewed cells keep their shape.</source>
        <translation>Скошенные ячейки сохраняют свою форму.</translation>
    </message>
    <message>
        <source>Stretched texts keep their shape.</source>
        <translation>Растянутые тексты сохраняют свою форму.</translation>
    </message>
    <message>
        <source>The picture shows the top cell only, others are in the file unseen.</source>
        <translation>На картинке видна только верхняя ячейка, остальные есть в файле, но не видны.</translation>
    </message>
    <message>
        <source>Colours and widths of style sheets are missing</source>
        <translation>Цвета и ширины из таблиц стилей отсутствуют</translation>
    </message>
</context>
<context>
    <name>svgSchematic</name>
    <message>
        <source>Save of SVG-File</source>
        <translation>Сохранение файла SVG</translation>
    </message>
</context>
<context>
    <name>symbolWidget</name>
    <message>
        <source>Label ...</source>
        <translation>Подпись ...</translation>
    </message>
</context>
<context>
    <name>technologyLayersDialog</name>
    <message>
        <source>Extracted from the LayerManager</source>
        <translation>Из управления слоями</translation>
    </message>
</context>
<context>
    <name>technologySizes</name>
    <message>
        <source>Routing keeps this distance between tracks.</source>
        <translation>Трассировка сохраняет это расстояние между дорожками.</translation>
    </message>
    <message>
        <source>Routing draws tracks of this width.</source>
        <translation>Трассировка рисует дорожки этой ширины.</translation>
    </message>
    <message>
        <source>Routing draws vias of this width.</source>
        <translation>Трассировка рисует переходы этой ширины.</translation>
    </message>
    <message>
        <source>Routing keeps this distance between vias.</source>
        <translation>Трассировка сохраняет это расстояние между переходами.</translation>
    </message>
    <message>
        <source>So far the conductor above reaches beyond a via.</source>
        <translation>Настолько проводник сверху выступает за переход.</translation>
    </message>
    <message>
        <source>So far the conductor below reaches beyond a via.</source>
        <translation>Настолько проводник снизу выступает за переход.</translation>
    </message>
</context>
<context>
    <name>textDisplay</name>
    <message>
        <source>Open of Text-File</source>
        <translation>Открытие текстового файла</translation>
    </message>
    <message>
        <source>The file isn&apos;t a text.</source>
        <translation>Файл не текстовый.</translation>
    </message>
    <message>
        <source>Save of Text-File</source>
        <translation>Сохранение текстового файла</translation>
    </message>
    <message>
        <source>The text holds characters that its encoding &quot;%1&quot; lacks.</source>
        <translation>В тексте есть символы, которых нет в его кодировке «%1».</translation>
    </message>
</context>
<context>
    <name>textEdit</name>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>Макрос ещё выполняется, прервать его?</translation>
    </message>
    <message>
        <source>File</source>
        <translation>Файл</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>Справка</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>Файлы</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>Найти</translation>
    </message>
    <message>
        <source>replace with</source>
        <translation>заменить на</translation>
    </message>
    <message>
        <source>Files</source>
        <translation>Файлы</translation>
    </message>
    <message>
        <source>Exec</source>
        <translation>Выполнить</translation>
    </message>
    <message>
        <source>Text Edit</source>
        <translation>Редактор текста</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>Сохранить изменения документа?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>Да</translation>
    </message>
    <message>
        <source>No</source>
        <translation>Нет</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
    <message>
        <source>The text that was searched for isn&apos;t there any more.</source>
        <translation>Искомый текст больше не встречается.</translation>
    </message>
    <message>
        <source>Only macros, scripts and layouts can be run.</source>
        <translation>Выполнить можно только макросы, скрипты и топологии.</translation>
    </message>
</context>
<context>
    <name>textFileWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Форма</translation>
    </message>
</context>
<context>
    <name>textproperties</name>
    <message>
        <source>pixel</source>
        <translation>пикс.</translation>
    </message>
</context>
<context>
    <name>textpropertiesdialog</name>
    <message>
        <source>Text Properties</source>
        <translation>Свойства текста</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>text</source>
        <translation>текст</translation>
    </message>
    <message>
        <source>width</source>
        <translation>ширина</translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation>меньше нуля: без масштаба</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>начало</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>тип данных</translation>
    </message>
    <message>
        <source>presentation</source>
        <translation>вид</translation>
    </message>
    <message>
        <source>left</source>
        <translation>лево</translation>
    </message>
    <message>
        <source>mid</source>
        <translation>середина</translation>
    </message>
    <message>
        <source>right</source>
        <translation>право</translation>
    </message>
    <message>
        <source>top</source>
        <translation>верх</translation>
    </message>
    <message>
        <source>center</source>
        <translation>центр</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>низ</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>преобразование</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>timewidget</name>
    <message>
        <source>running</source>
        <translation>выполняется</translation>
    </message>
    <message>
        <source>Abort</source>
        <translation>Прервать</translation>
    </message>
</context>
<context>
    <name>tld</name>
    <message>
        <source>File corrupt.</source>
        <translation>Файл повреждён.</translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation>слой вне диапазона</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>Не удаётся открыть файл: %1</translation>
    </message>
    <message>
        <source>Open of TLD/TLC-File</source>
        <translation>Открытие файла TLD/TLC</translation>
    </message>
    <message>
        <source>Import of TLD/TLC-File</source>
        <translation>Импорт файла TLD/TLC</translation>
    </message>
    <message>
        <source>Update with TLD/TLC-File</source>
        <translation>Обновление из файла TLD/TLC</translation>
    </message>
    <message>
        <source>Save of TLD-File</source>
        <translation>Сохранение файла TLD</translation>
    </message>
    <message>
        <source>TLD file format can not be saved. Choose an other format!</source>
        <translation>Формат TLD нельзя сохранить. Выберите другой формат!</translation>
    </message>
</context>
<context>
    <name>toMeshDialog</name>
    <message>
        <source>Convert to Mesh</source>
        <translation>В сетку полос</translation>
    </message>
    <message>
        <source>width and space</source>
        <translation>ширина и промежуток</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>tolvaneTech</name>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
</context>
<context>
    <name>translationModule</name>
    <message>
        <source>Translation</source>
        <translation>Перевод</translation>
    </message>
    <message>
        <source>No translation source file found!</source>
        <translation>Файл исходных текстов перевода не найден!</translation>
    </message>
    <message>
        <source>The translation can not be prepared.</source>
        <translation>Перевод не удалось подготовить.</translation>
    </message>
    <message>
        <source>The program can not be started again.</source>
        <translation>Программу не удалось запустить ещё раз.</translation>
    </message>
    <message>
        <source>The translation can not be stored.</source>
        <translation>Перевод не удалось сохранить.</translation>
    </message>
    <message>
        <source>File stored!&lt;br&gt;Improvements will take effect with the next restart.&lt;br&gt;&lt;br&gt;Please mail file &apos;&lt;i&gt;%1&lt;/i&gt;&apos; to &lt;a href=&quot;mailto:%2&quot;&gt;%2&lt;/a&gt; to add your improvement the Maskwerk project!</source>
        <translation>Файл сохранён!&lt;br&gt;Улучшения вступят в силу при следующем запуске.&lt;br&gt;&lt;br&gt;Чтобы добавить их в проект Maskwerk, отправьте файл «&lt;i&gt;%1&lt;/i&gt;» на &lt;a href=&quot;mailto:%2&quot;&gt;%2&lt;/a&gt;!</translation>
    </message>
</context>
<context>
    <name>translationWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>Форма</translation>
    </message>
</context>
<context>
    <name>unitSelector</name>
    <message>
        <source>use user units</source>
        <translation>в единицах пользователя</translation>
    </message>
    <message>
        <source>other:</source>
        <translation>другие:</translation>
    </message>
</context>
<context>
    <name>userinterfacePage</name>
    <message>
        <source>general</source>
        <translation>общее</translation>
    </message>
    <message>
        <source>language</source>
        <translation>язык</translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation>Изменения вступят в силу после перезапуска программы!</translation>
    </message>
    <message>
        <source>window style</source>
        <translation>стиль окон</translation>
    </message>
    <message>
        <source>window options</source>
        <translation>параметры окон</translation>
    </message>
    <message>
        <source>show menubar</source>
        <translation>показывать строку меню</translation>
    </message>
    <message>
        <source>show menu icons</source>
        <translation>показывать значки меню</translation>
    </message>
    <message>
        <source>swap scroll direction</source>
        <translation>обратная прокрутка</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>слой</translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation>число показанных слоёв</translation>
    </message>
    <message>
        <source>(restart to update mainmenu)</source>
        <translation>(главное меню обновится после перезапуска)</translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation>скрывать неиспользуемые слои после загрузки</translation>
    </message>
    <message>
        <source>mode</source>
        <translation>режим</translation>
    </message>
    <message>
        <source>Maskwerk Default Mode</source>
        <translation>Обычный режим Maskwerk</translation>
    </message>
    <message>
        <source>Viewer Mode</source>
        <translation>Режим просмотра</translation>
    </message>
    <message>
        <source>Basic Mode</source>
        <translation>Основной режим</translation>
    </message>
    <message>
        <source>Reduced/Intermediate Mode</source>
        <translation>Сокращённый режим</translation>
    </message>
    <message>
        <source>Full Mode</source>
        <translation>Полный режим</translation>
    </message>
    <message>
        <source>Custom Mode</source>
        <translation>Свой режим</translation>
    </message>
</context>
<context>
    <name>userunitsInputDialog</name>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>Отмена</translation>
    </message>
</context>
<context>
    <name>vhdlParser</name>
    <message>
        <source>keyword expected</source>
        <translation>ожидается ключевое слово</translation>
    </message>
    <message>
        <source>A port of this type has no net.</source>
        <translation>У порта этого типа нет цепи.</translation>
    </message>
    <message>
        <source>semicolon expected</source>
        <translation>ожидается точка с запятой</translation>
    </message>
    <message>
        <source>parse error, not supported VHDL syntax</source>
        <translation>ошибка разбора, неподдерживаемый синтаксис VHDL</translation>
    </message>
    <message>
        <source>&apos;(&apos; expected</source>
        <translation>ожидается &apos;(&apos;</translation>
    </message>
    <message>
        <source>&apos;)&apos; expected</source>
        <translation>ожидается &apos;)&apos;</translation>
    </message>
    <message>
        <source>&apos;:&apos; expected</source>
        <translation>ожидается &apos;:&apos;</translation>
    </message>
    <message>
        <source>number expected</source>
        <translation>ожидается число</translation>
    </message>
    <message>
        <source>row</source>
        <translation>строка</translation>
    </message>
</context>
<context>
    <name>view3dModule</name>
    <message>
        <source>Save of the 3D View</source>
        <translation>Сохранение вида 3D</translation>
    </message>
    <message>
        <source>There is no 3D view to save.</source>
        <translation>Вида 3D для сохранения нет.</translation>
    </message>
    <message>
        <source>System</source>
        <translation>Система</translation>
    </message>
    <message>
        <source>This function is not available
due to an inadequate graphics card</source>
        <translation>Эта функция недоступна
с данной видеокартой</translation>
    </message>
    <message>
        <source>Rotate X</source>
        <translation>Поворот X</translation>
    </message>
    <message>
        <source>Rotate Y</source>
        <translation>Поворот Y</translation>
    </message>
    <message>
        <source>Rotate Z</source>
        <translation>Поворот Z</translation>
    </message>
    <message>
        <source>The file is empty: nothing lies on a visible layer with a thickness.</source>
        <translation>Файл пуст: на видимых слоях с заданной толщиной ничего нет.</translation>
    </message>
    <message>
        <source>The current cell is taken for a cross section of the wafer.
The heights of %1 layers change. Do you want that?</source>
        <translation>Текущая ячейка принимается за разрез пластины.
Высоты слоёв изменятся: %1. Продолжить?</translation>
    </message>
</context>
<context>
    <name>wholeFile</name>
    <message>
        <source>The file could not be replaced. All of the new one is in %1</source>
        <translation>Файл не удалось заменить. Новый файл целиком лежит в %1</translation>
    </message>
    <message>
        <source>The old file is unchanged.</source>
        <translation>Прежний файл не изменён.</translation>
    </message>
    <message>
        <source>No file was written.</source>
        <translation>Файл не записан.</translation>
    </message>
    <message>
        <source>The file could not be written: %1.</source>
        <translation>Файл не удалось записать: %1.</translation>
    </message>
</context>
<context>
    <name>window3d</name>
    <message>
        <source>3D View</source>
        <translation>Вид 3D</translation>
    </message>
    <message>
        <source>The 3D view may fail
due to an inadequate graphics card</source>
        <translation>Вид 3D может не работать
с данной видеокартой</translation>
    </message>
    <message>
        <source>The quality of the 3D view is reduced
due to an inadequate graphics card</source>
        <translation>Качество вида 3D снижено
из-за видеокарты</translation>
    </message>
</context>
<context>
    <name>wireOutline</name>
    <message>
        <source>Wires of odd width lie half a database unit beside their line.</source>
        <translation>Проводники нечётной ширины лежат на половину единицы базы данных в стороне от своей линии.</translation>
    </message>
    <message>
        <source>Wires at the end of the drawing area can&apos;t be saved as outlines.</source>
        <translation>Проводники у края области рисования нельзя сохранить как контуры.</translation>
    </message>
</context>
<context>
    <name>workThread3d</name>
    <message>
        <source>3D View (inflated)</source>
        <translation>Вид 3D (увеличенный)</translation>
    </message>
    <message>
        <source>3D View</source>
        <translation>Вид 3D</translation>
    </message>
</context>
</TS>
