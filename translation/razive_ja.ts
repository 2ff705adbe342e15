<?xml version="1.0" encoding="utf-8"?>
<!DOCTYPE TS>
<TS version="2.1" language="ja">
<context>
    <name>LTSpice</name>
    <message>
        <source>Open of LT-Spice-File</source>
        <translation>LT-Spice ファイルを開く</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
</context>
<context>
    <name>QObject</name>
    <message>
        <source>The file has a format that can not be saved. Choose another name!</source>
        <translation>この形式では保存できません。別の名前を選んでください。</translation>
    </message>
    <message>
        <source>Arrays stay as they are: %1. Remove Cell Arrays makes single references of them.</source>
        <translation>配列はそのまま残ります: %1。「セル配列を解除」で単独の参照になります。</translation>
    </message>
    <message>
        <source>Size Layer: each cell by itself. Where placed cells touch or overlap, merge the layer first.</source>
        <translation>レイヤのサイズ調整: セルごとに処理しました。配置されたセルが接するか重なる場合は、先にレイヤを結合してください。</translation>
    </message>
    <message>
        <source>Size Layer: cells placed with a scale got another distance there: %1</source>
        <translation>レイヤのサイズ調整: 拡大縮小して配置されたセルでは、変化量が異なります: %1</translation>
    </message>
    <message>
        <source>The file holds no cells.</source>
        <translation>ファイルにセルがありません。</translation>
    </message>
    <message>
        <source>Fix %1 self-intersecting polygons</source>
        <translation>自己交差するポリゴンを %1 個修正</translation>
    </message>
    <message>
        <source>%1 not needed points removed</source>
        <translation>不要な点を %1 個除去</translation>
    </message>
    <message>
        <source>Save of OpenAccess symbol</source>
        <translation>OpenAccess シンボルの保存</translation>
    </message>
    <message>
        <source>Save of OpenAccess component</source>
        <translation>OpenAccess コンポーネントの保存</translation>
    </message>
    <message>
        <source>Remove of OpenAccess component</source>
        <translation>OpenAccess コンポーネントの削除</translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist for cell</source>
        <translation>OpenAccess ネットリストの読み込み: セル</translation>
    </message>
    <message>
        <source>OpenAccess Library</source>
        <translation>OpenAccess ライブラリ</translation>
    </message>
    <message>
        <source>Select Library</source>
        <translation>ライブラリを選択</translation>
    </message>
    <message>
        <source>Register OpenAccess</source>
        <translation>OpenAccess を登録</translation>
    </message>
    <message>
        <source>OpenAccess is not available!</source>
        <translation>OpenAccess を利用できません。</translation>
    </message>
    <message>
        <source>The try to load the OpenAccess plugin results in this error:</source>
        <translation>OpenAccess プラグインの読み込みで次のエラーが出ました:</translation>
    </message>
    <message>
        <source>Unable to load oa extension!

Error message:

</source>
        <translation>OpenAccess 拡張を読み込めません。

エラーメッセージ:

</translation>
    </message>
    <message>
        <source>unknown error with oa plugIn</source>
        <translation>OpenAccess プラグインの不明なエラー</translation>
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
        <translation>ボックス</translation>
    </message>
    <message>
        <source>Path</source>
        <translation>パス</translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation>ポリゴン</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>セル</translation>
    </message>
    <message>
        <source>Cellarray</source>
        <translation>セル配列</translation>
    </message>
    <message>
        <source>Text</source>
        <translation>テキスト</translation>
    </message>
    <message>
        <source>Copy</source>
        <translation>コピー</translation>
    </message>
    <message>
        <source>Move</source>
        <translation>移動</translation>
    </message>
    <message>
        <source>Move Point</source>
        <translation>点を移動</translation>
    </message>
    <message>
        <source>Move By</source>
        <translation>指定量だけ移動</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>回転</translation>
    </message>
    <message>
        <source>Mirror</source>
        <translation>反転</translation>
    </message>
    <message>
        <source>Copy to Layer</source>
        <translation>レイヤへコピー</translation>
    </message>
    <message>
        <source>Move to Layer</source>
        <translation>レイヤへ移動</translation>
    </message>
    <message>
        <source>Merge</source>
        <translation>マージ</translation>
    </message>
    <message>
        <source>Cut</source>
        <translation>カット</translation>
    </message>
    <message>
        <source>Delete</source>
        <translation>削除</translation>
    </message>
    <message>
        <source>Properties</source>
        <translation>プロパティ</translation>
    </message>
    <message>
        <source>New Razive</source>
        <translation>新規 Razive</translation>
    </message>
    <message>
        <source>Open Razive</source>
        <translation>Razive を開く</translation>
    </message>
    <message>
        <source>Attach Razive</source>
        <translation>Razive を追加</translation>
    </message>
    <message>
        <source>Update Cells</source>
        <translation>セルを更新</translation>
    </message>
    <message>
        <source>Save Razive</source>
        <translation>Razive を保存</translation>
    </message>
    <message>
        <source>Save Razive As</source>
        <translation>Razive に名前を付けて保存</translation>
    </message>
    <message>
        <source>Screenshot</source>
        <translation>スクリーンショット</translation>
    </message>
    <message>
        <source>Print Razive</source>
        <translation>Razive を印刷</translation>
    </message>
    <message>
        <source>Pselect</source>
        <translation>点の選択</translation>
    </message>
    <message>
        <source>Fselect</source>
        <translation>図形の選択</translation>
    </message>
    <message>
        <source>Cselect</source>
        <translation>セルの選択</translation>
    </message>
    <message>
        <source>Pdeselect</source>
        <translation>点の選択解除</translation>
    </message>
    <message>
        <source>Fdeselect</source>
        <translation>図形の選択解除</translation>
    </message>
    <message>
        <source>Cdeselect</source>
        <translation>セルの選択解除</translation>
    </message>
    <message>
        <source>Select All</source>
        <translation>すべて選択</translation>
    </message>
    <message>
        <source>Select Visible</source>
        <translation>表示中を選択</translation>
    </message>
    <message>
        <source>Deselect All</source>
        <translation>すべて選択解除</translation>
    </message>
    <message>
        <source>Up</source>
        <translation>上</translation>
    </message>
    <message>
        <source>Down</source>
        <translation>下</translation>
    </message>
    <message>
        <source>Left</source>
        <translation>左</translation>
    </message>
    <message>
        <source>Right</source>
        <translation>右</translation>
    </message>
    <message>
        <source>Zoom In</source>
        <translation>拡大</translation>
    </message>
    <message>
        <source>Zoom Out</source>
        <translation>縮小</translation>
    </message>
    <message>
        <source>Zoom Fit All</source>
        <translation>全体表示</translation>
    </message>
    <message>
        <source>Zoom 1:1</source>
        <translation>ズーム 1:1</translation>
    </message>
    <message>
        <source>Zoom Mouse</source>
        <translation>マウスでズーム</translation>
    </message>
    <message>
        <source>Select Cell (list)</source>
        <translation>セルを選ぶ (リスト)</translation>
    </message>
    <message>
        <source>Select Cell (graphical)</source>
        <translation>セルを選ぶ (図)</translation>
    </message>
    <message>
        <source>Cellname</source>
        <translation>セル名</translation>
    </message>
    <message>
        <source>New Cell</source>
        <translation>新規セル</translation>
    </message>
    <message>
        <source>Delete Cell</source>
        <translation>セルを削除</translation>
    </message>
    <message>
        <source>Cell Flat</source>
        <translation>セルをフラット化</translation>
    </message>
    <message>
        <source>Cell Flat Multilevel</source>
        <translation>セルを多階層フラット化</translation>
    </message>
    <message>
        <source>Group Simple</source>
        <translation>単純グループ</translation>
    </message>
    <message>
        <source>Undo</source>
        <translation>元に戻す</translation>
    </message>
    <message>
        <source>Redo</source>
        <translation>やり直し</translation>
    </message>
    <message>
        <source>Set Grid</source>
        <translation>グリッド設定</translation>
    </message>
    <message>
        <source>Grid Coarser</source>
        <translation>グリッドを粗く</translation>
    </message>
    <message>
        <source>Grid Finer</source>
        <translation>グリッドを細かく</translation>
    </message>
    <message>
        <source>Grid Automatic</source>
        <translation>自動グリッド</translation>
    </message>
    <message>
        <source>Show Grid</source>
        <translation>グリッド表示</translation>
    </message>
    <message>
        <source>Circle</source>
        <translation>円</translation>
    </message>
    <message>
        <source>Sector</source>
        <translation>扇形</translation>
    </message>
    <message>
        <source>Arc</source>
        <translation>円弧</translation>
    </message>
    <message>
        <source>Spiral</source>
        <translation>らせん</translation>
    </message>
    <message>
        <source>Remove Small Edges</source>
        <translation>短い辺を除去</translation>
    </message>
    <message>
        <source>Round Elements</source>
        <translation>要素を丸める</translation>
    </message>
    <message>
        <source>Sizeadjust</source>
        <translation>サイズ調整</translation>
    </message>
    <message>
        <source>Scale</source>
        <translation>拡大縮小</translation>
    </message>
    <message>
        <source>Area</source>
        <translation>面積</translation>
    </message>
    <message>
        <source>Ruler</source>
        <translation>ルーラー</translation>
    </message>
    <message>
        <source>Set Select to A</source>
        <translation>選択を A に</translation>
    </message>
    <message>
        <source>Set Select to B</source>
        <translation>選択を B に</translation>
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
        <translation>A exor B</translation>
    </message>
    <message>
        <source>Snap to Grid</source>
        <translation>グリッドにスナップ</translation>
    </message>
    <message>
        <source>Snap to Point</source>
        <translation>点にスナップ</translation>
    </message>
    <message>
        <source>Snap to Line</source>
        <translation>線にスナップ</translation>
    </message>
    <message>
        <source>Snap to Middle of Line</source>
        <translation>線の中点にスナップ</translation>
    </message>
    <message>
        <source>Snap to Center</source>
        <translation>中心にスナップ</translation>
    </message>
    <message>
        <source>Snap to Intersection</source>
        <translation>交点にスナップ</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>設定</translation>
    </message>
    <message>
        <source>Bezier 2nd</source>
        <translation>2次ベジェ</translation>
    </message>
    <message>
        <source>Bezier 3rd</source>
        <translation>3次ベジェ</translation>
    </message>
    <message>
        <source>Polygon Arc</source>
        <translation>ポリゴン円弧</translation>
    </message>
    <message>
        <source>Path Select</source>
        <translation>パスを選択</translation>
    </message>
    <message>
        <source>Path Deselect</source>
        <translation>パスを選択解除</translation>
    </message>
    <message>
        <source>Polygon Select</source>
        <translation>ポリゴンを選択</translation>
    </message>
    <message>
        <source>Polygon Deselect</source>
        <translation>ポリゴンを選択解除</translation>
    </message>
    <message>
        <source>Box Select</source>
        <translation>ボックスを選択</translation>
    </message>
    <message>
        <source>Box Deselect</source>
        <translation>ボックスを選択解除</translation>
    </message>
    <message>
        <source>Text Select</source>
        <translation>テキストを選択</translation>
    </message>
    <message>
        <source>Text Deselect</source>
        <translation>テキストを選択解除</translation>
    </message>
    <message>
        <source>Convert to Polygon</source>
        <translation>ポリゴンに変換</translation>
    </message>
    <message>
        <source>Convert to Box</source>
        <translation>ボックスに変換</translation>
    </message>
    <message>
        <source>Select Active Layer</source>
        <translation>アクティブレイヤを選択</translation>
    </message>
    <message>
        <source>Deselect Active Layer</source>
        <translation>アクティブレイヤを選択解除</translation>
    </message>
    <message>
        <source>Set Error Layer</source>
        <translation>エラーレイヤを設定</translation>
    </message>
    <message>
        <source>Show DRC-Report</source>
        <translation>DRC レポートを表示</translation>
    </message>
    <message>
        <source>Minimum Distance</source>
        <translation>最小間隔</translation>
    </message>
    <message>
        <source>Minimum Distance Or Overlap</source>
        <translation>最小間隔または重なり</translation>
    </message>
    <message>
        <source>Inside</source>
        <translation>内側</translation>
    </message>
    <message>
        <source>Minimum Size</source>
        <translation>最小サイズ</translation>
    </message>
    <message>
        <source>Minimum Overlap</source>
        <translation>最小オーバーラップ</translation>
    </message>
    <message>
        <source>Overlapping Elements</source>
        <translation>重なった要素</translation>
    </message>
    <message>
        <source>Minimum Element Distance</source>
        <translation>要素の最小間隔</translation>
    </message>
    <message>
        <source>no Element</source>
        <translation>要素なし</translation>
    </message>
    <message>
        <source>no Path</source>
        <translation>パスなし</translation>
    </message>
    <message>
        <source>no Box</source>
        <translation>ボックスなし</translation>
    </message>
    <message>
        <source>no Text</source>
        <translation>テキストなし</translation>
    </message>
    <message>
        <source>no Polygon</source>
        <translation>ポリゴンなし</translation>
    </message>
    <message>
        <source>no Circle</source>
        <translation>円なし</translation>
    </message>
    <message>
        <source>only Circle</source>
        <translation>円のみ</translation>
    </message>
    <message>
        <source>Angle</source>
        <translation>角度</translation>
    </message>
    <message>
        <source>Start Macro Recording</source>
        <translation>マクロ記録を開始</translation>
    </message>
    <message>
        <source>Stop Macro Recording</source>
        <translation>マクロ記録を停止</translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation>マクロを実行</translation>
    </message>
    <message>
        <source>Update Macros</source>
        <translation>マクロを更新</translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation>テクノロジマクロを生成</translation>
    </message>
    <message>
        <source>Generate View Macro</source>
        <translation>ビューマクロを生成</translation>
    </message>
    <message>
        <source>Copy Current Cell</source>
        <translation>現在のセルをコピー</translation>
    </message>
    <message>
        <source>Extract Current Cell</source>
        <translation>現在のセルを抽出</translation>
    </message>
    <message>
        <source>Extract Layer</source>
        <translation>レイヤを抽出</translation>
    </message>
    <message>
        <source>Invert Selection</source>
        <translation>選択を反転</translation>
    </message>
    <message>
        <source>Convert to Circle</source>
        <translation>円に変換</translation>
    </message>
    <message>
        <source>Zoom Fit Selection</source>
        <translation>選択範囲を表示</translation>
    </message>
    <message>
        <source>Move X</source>
        <translation>X に移動</translation>
    </message>
    <message>
        <source>Move Y</source>
        <translation>Y に移動</translation>
    </message>
    <message>
        <source>Circle / Ellipse</source>
        <translation>円 / 楕円</translation>
    </message>
    <message>
        <source>Circle Fit</source>
        <translation>円に合わせる</translation>
    </message>
    <message>
        <source>Center in XY</source>
        <translation>XY の中央へ</translation>
    </message>
    <message>
        <source>Center in X</source>
        <translation>X の中央へ</translation>
    </message>
    <message>
        <source>Center in Y</source>
        <translation>Y の中央へ</translation>
    </message>
    <message>
        <source>Align to Center</source>
        <translation>中央に揃える</translation>
    </message>
    <message>
        <source>Align to X-Center</source>
        <translation>X の中央に揃える</translation>
    </message>
    <message>
        <source>Align to Y-Center</source>
        <translation>Y の中央に揃える</translation>
    </message>
    <message>
        <source>Align to Value</source>
        <translation>値に揃える</translation>
    </message>
    <message>
        <source>Align Left</source>
        <translation>左に揃える</translation>
    </message>
    <message>
        <source>Align Right</source>
        <translation>右に揃える</translation>
    </message>
    <message>
        <source>Align Top</source>
        <translation>上に揃える</translation>
    </message>
    <message>
        <source>Align Bottom</source>
        <translation>下に揃える</translation>
    </message>
    <message>
        <source>Strip Unneeded</source>
        <translation>不要なものを除去</translation>
    </message>
    <message>
        <source>Paste</source>
        <translation>貼り付け</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>ヘルプ</translation>
    </message>
    <message>
        <source>About</source>
        <translation>バージョン情報</translation>
    </message>
    <message>
        <source>What&apos;s this</source>
        <translation>これは何?</translation>
    </message>
    <message>
        <source>Quit</source>
        <translation>終了</translation>
    </message>
    <message>
        <source>Length</source>
        <translation>長さ</translation>
    </message>
    <message>
        <source>Length Element</source>
        <translation>要素の長さ</translation>
    </message>
    <message>
        <source>Setup 3D</source>
        <translation>3D 設定</translation>
    </message>
    <message>
        <source>Render All</source>
        <translation>すべて描画</translation>
    </message>
    <message>
        <source>Render Select</source>
        <translation>選択を描画</translation>
    </message>
    <message>
        <source>Auto-Render</source>
        <translation>自動描画</translation>
    </message>
    <message>
        <source>Off/Hide</source>
        <translation>オフ/隠す</translation>
    </message>
    <message>
        <source>Export 3D</source>
        <translation>3D をエクスポート</translation>
    </message>
    <message>
        <source>Next Razive</source>
        <translation>次の Razive</translation>
    </message>
    <message>
        <source>Group</source>
        <translation>グループ</translation>
    </message>
    <message>
        <source>Group Structure</source>
        <translation>構造グループ</translation>
    </message>
    <message>
        <source>Group Global</source>
        <translation>全体グループ</translation>
    </message>
    <message>
        <source>Cell Up</source>
        <translation>上のセルへ</translation>
    </message>
    <message>
        <source>Strip Identical Elements</source>
        <translation>同一要素を除去</translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation>ネットリストを読み込む</translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation>ネットリストを保存</translation>
    </message>
    <message>
        <source>Add Library</source>
        <translation>ライブラリを追加</translation>
    </message>
    <message>
        <source>Remove Library</source>
        <translation>ライブラリを外す</translation>
    </message>
    <message>
        <source>Rebuild with Library</source>
        <translation>ライブラリで再構築</translation>
    </message>
    <message>
        <source>Remove Technology Layer</source>
        <translation>テクノロジレイヤを外す</translation>
    </message>
    <message>
        <source>Add Technology Layer</source>
        <translation>テクノロジレイヤを追加</translation>
    </message>
    <message>
        <source>Technology Layer Down</source>
        <translation>テクノロジレイヤを下へ</translation>
    </message>
    <message>
        <source>Technology Layer Up</source>
        <translation>テクノロジレイヤを上へ</translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation>接続を表示</translation>
    </message>
    <message>
        <source>Set Place Mode</source>
        <translation>配置モード</translation>
    </message>
    <message>
        <source>Set Route Mode</source>
        <translation>配線モード</translation>
    </message>
    <message>
        <source>Set Node Mode</source>
        <translation>ノードモード</translation>
    </message>
    <message>
        <source>Build Connections</source>
        <translation>接続を構築</translation>
    </message>
    <message>
        <source>Save Extracted Netlist</source>
        <translation>抽出ネットリストを保存</translation>
    </message>
    <message>
        <source>Razive versus Schematic</source>
        <translation>Razive と回路図の比較</translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation>レイヤマネージャ</translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation>セルを比較</translation>
    </message>
    <message>
        <source>Convert to Mesh...</source>
        <translation>メッシュに変換...</translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation>鋭角を切り取る</translation>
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
        <translation>選択で切り抜く</translation>
    </message>
    <message>
        <source>Modify Corners</source>
        <translation>角を変更</translation>
    </message>
    <message>
        <source>Set Cell Origin</source>
        <translation>セル原点を設定</translation>
    </message>
    <message>
        <source>Closed Path to Polygon</source>
        <translation>閉じたパスをポリゴンに</translation>
    </message>
    <message>
        <source>Insert Polygon Point</source>
        <translation>ポリゴンの点を挿入</translation>
    </message>
    <message>
        <source>Merge to Layer</source>
        <translation>レイヤへマージ</translation>
    </message>
    <message>
        <source>Layer Combination</source>
        <translation>レイヤの組み合わせ</translation>
    </message>
    <message>
        <source>Element size</source>
        <translation>要素のサイズ</translation>
    </message>
    <message>
        <source>Enclosure</source>
        <translation>エンクロージャ</translation>
    </message>
    <message>
        <source>Overlap Distance</source>
        <translation>オーバーラップ距離</translation>
    </message>
    <message>
        <source>On Grid</source>
        <translation>グリッド上</translation>
    </message>
    <message>
        <source>Save 3D Setup</source>
        <translation>3D 設定を保存</translation>
    </message>
    <message>
        <source>Set active Layer to A</source>
        <translation>アクティブレイヤを A に</translation>
    </message>
    <message>
        <source>Set active Layer to B</source>
        <translation>アクティブレイヤを B に</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>回路図</translation>
    </message>
    <message>
        <source>Open Razive Window</source>
        <translation>Razive ウィンドウを開く</translation>
    </message>
    <message>
        <source>Paint Details Auto</source>
        <translation>詳細表示 自動</translation>
    </message>
    <message>
        <source>Paint Details All</source>
        <translation>詳細表示 すべて</translation>
    </message>
    <message>
        <source>Paint Details Level 1</source>
        <translation>詳細表示 レベル 1</translation>
    </message>
    <message>
        <source>Paint Details Level 2</source>
        <translation>詳細表示 レベル 2</translation>
    </message>
    <message>
        <source>Paint Details Level 3</source>
        <translation>詳細表示 レベル 3</translation>
    </message>
    <message>
        <source>Goto XY</source>
        <translation>XY へ移動</translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation>指定量だけコピー</translation>
    </message>
    <message>
        <source>No Holes</source>
        <translation>穴なし</translation>
    </message>
    <message>
        <source>Minimum Notches</source>
        <translation>最小ノッチ</translation>
    </message>
    <message>
        <source>Angle Check</source>
        <translation>角度チェック</translation>
    </message>
    <message>
        <source>Dimension Check</source>
        <translation>寸法チェック</translation>
    </message>
    <message>
        <source>Area Check</source>
        <translation>面積チェック</translation>
    </message>
    <message>
        <source>Perimeter Check</source>
        <translation>周囲長チェック</translation>
    </message>
    <message>
        <source>Select/Edit</source>
        <translation>選択/編集</translation>
    </message>
    <message>
        <source>Pselect/Pdeselect</source>
        <translation>点の選択/解除</translation>
    </message>
    <message>
        <source>Fselect/Fdeselect</source>
        <translation>図形の選択/解除</translation>
    </message>
    <message>
        <source>Cselect/Cdeselect</source>
        <translation>セルの選択/解除</translation>
    </message>
    <message>
        <source>Zoom In/Out</source>
        <translation>拡大/縮小</translation>
    </message>
    <message>
        <source>Save/Save As...</source>
        <translation>保存/名前を付けて保存...</translation>
    </message>
    <message>
        <source>Open File/Import File</source>
        <translation>ファイルを開く/インポート</translation>
    </message>
    <message>
        <source>Select All/Select Visible/Deselect All</source>
        <translation>すべて選択/表示中を選択/すべて解除</translation>
    </message>
    <message>
        <source>Open File/Import File/Update File</source>
        <translation>ファイルを開く/インポート/更新</translation>
    </message>
    <message>
        <source>Grid Automatic/Plus/Minus</source>
        <translation>グリッド 自動/粗く/細かく</translation>
    </message>
    <message>
        <source>Select Cell (graphical)/Cell Up</source>
        <translation>セルを選ぶ (図)/上のセルへ</translation>
    </message>
    <message>
        <source>Strip Empty Cells</source>
        <translation>空のセルを除去</translation>
    </message>
    <message>
        <source>Remove Cell Arrays</source>
        <translation>セル配列を解除</translation>
    </message>
    <message>
        <source>Remove not Orthogonal References</source>
        <translation>直交でない参照を除去</translation>
    </message>
    <message>
        <source>Create/Register Library</source>
        <translation>ライブラリを作成/登録</translation>
    </message>
    <message>
        <source>Set Working Library</source>
        <translation>作業ライブラリを設定</translation>
    </message>
    <message>
        <source>Read Layer.Map</source>
        <translation>Layer.Map を読む</translation>
    </message>
    <message>
        <source>About OpenAccess</source>
        <translation>OpenAccess について</translation>
    </message>
    <message>
        <source>Load OpenAccess Netlist</source>
        <translation>OpenAccess ネットリストを読み込む</translation>
    </message>
    <message>
        <source>Load OpenAccess View</source>
        <translation>OpenAccess ビューを読み込む</translation>
    </message>
    <message>
        <source>Remove Scaled References</source>
        <translation>倍率付き参照を除去</translation>
    </message>
    <message>
        <source>Show OpenAccess View Parameter</source>
        <translation>OpenAccess ビューのパラメータを表示</translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation>マクロを編集</translation>
    </message>
    <message>
        <source>Set Background Image</source>
        <translation>背景画像を設定</translation>
    </message>
    <message>
        <source>Clear Background Image</source>
        <translation>背景画像を消去</translation>
    </message>
    <message>
        <source>Close Design</source>
        <translation>デザインを閉じる</translation>
    </message>
    <message>
        <source>Select Cell By Name</source>
        <translation>名前でセルを選ぶ</translation>
    </message>
    <message>
        <source>Clear Current Background Image</source>
        <translation>現在の背景画像を消去</translation>
    </message>
    <message>
        <source>Center Current Background Image</source>
        <translation>現在の背景画像を中央へ</translation>
    </message>
    <message>
        <source>Place Background Image</source>
        <translation>背景画像を配置</translation>
    </message>
    <message>
        <source>Color Set</source>
        <translation>色の設定</translation>
    </message>
    <message>
        <source>Choose Color</source>
        <translation>色を選ぶ</translation>
    </message>
    <message>
        <source>Preview Color</source>
        <translation>色のプレビュー</translation>
    </message>
    <message>
        <source>Previous Cell</source>
        <translation>前のセル</translation>
    </message>
    <message>
        <source>Set Userunits</source>
        <translation>ユーザー単位を設定</translation>
    </message>
    <message>
        <source>Snap Shapes</source>
        <translation>図形をスナップ</translation>
    </message>
    <message>
        <source>Bool on Layer</source>
        <translation>レイヤのブール演算</translation>
    </message>
    <message>
        <source>Display Text</source>
        <translation>テキストを表示</translation>
    </message>
    <message>
        <source>Display Cells</source>
        <translation>セルを表示</translation>
    </message>
    <message>
        <source>Show All Background Images</source>
        <translation>背景画像をすべて表示</translation>
    </message>
    <message>
        <source>Show Background Images in Cell</source>
        <translation>セル内の背景画像を表示</translation>
    </message>
    <message>
        <source>Hide all Background Images</source>
        <translation>背景画像をすべて隠す</translation>
    </message>
    <message>
        <source>Show Background Image</source>
        <translation>背景画像を表示</translation>
    </message>
    <message>
        <source>Show Background Image in Cell</source>
        <translation>セル内に背景画像を表示</translation>
    </message>
    <message>
        <source>Hide Background Image</source>
        <translation>背景画像を隠す</translation>
    </message>
    <message>
        <source>Auto Placement of Background Image</source>
        <translation>背景画像の自動配置</translation>
    </message>
    <message>
        <source>Move Edge</source>
        <translation>辺を移動</translation>
    </message>
    <message>
        <source>Background Image to Front</source>
        <translation>背景画像を前面へ</translation>
    </message>
    <message>
        <source>Flat Dialog</source>
        <translation>フラット化の設定</translation>
    </message>
    <message>
        <source>Group Dialog</source>
        <translation>グループの設定</translation>
    </message>
    <message>
        <source>Cross Section</source>
        <translation>断面</translation>
    </message>
    <message>
        <source>Electrical Extraction</source>
        <translation>電気的抽出</translation>
    </message>
    <message>
        <source>Toggle Violation View</source>
        <translation>違反表示の切り替え</translation>
    </message>
    <message>
        <source>Clear Violation List</source>
        <translation>違反リストを消去</translation>
    </message>
    <message>
        <source>Load Violation List</source>
        <translation>違反リストを読み込む</translation>
    </message>
    <message>
        <source>Save Violation List</source>
        <translation>違反リストを保存</translation>
    </message>
    <message>
        <source>Set DRC Region</source>
        <translation>DRC 領域を設定</translation>
    </message>
    <message>
        <source>DRC Setup</source>
        <translation>DRC 設定</translation>
    </message>
    <message>
        <source>Convert to Path</source>
        <translation>パスに変換</translation>
    </message>
    <message>
        <source>Density Check</source>
        <translation>密度チェック</translation>
    </message>
    <message>
        <source>Remove Overlap</source>
        <translation>重なりを除去</translation>
    </message>
    <message>
        <source>Self-Intersection</source>
        <translation>自己交差</translation>
    </message>
    <message>
        <source>Convert to Lines</source>
        <translation>線に変換</translation>
    </message>
    <message>
        <source>Separate Layer</source>
        <translation>レイヤを分離</translation>
    </message>
    <message>
        <source>no Zero Width</source>
        <translation>幅 0 なし</translation>
    </message>
    <message>
        <source>Library Manager</source>
        <translation>ライブラリマネージャ</translation>
    </message>
    <message>
        <source>Display Surround</source>
        <translation>周囲を表示</translation>
    </message>
    <message>
        <source>Move Cell Up</source>
        <translation>セルを上へ移動</translation>
    </message>
    <message>
        <source>Move Cell Down</source>
        <translation>セルを下へ移動</translation>
    </message>
    <message>
        <source>Move Cell Left</source>
        <translation>セルを左へ移動</translation>
    </message>
    <message>
        <source>Move Cell Right</source>
        <translation>セルを右へ移動</translation>
    </message>
    <message>
        <source>Render View</source>
        <translation>ビューを描画</translation>
    </message>
    <message>
        <source>A + B with delete A,B</source>
        <translation>A + B、A と B を削除</translation>
    </message>
    <message>
        <source>A * B with delete A,B</source>
        <translation>A * B、A と B を削除</translation>
    </message>
    <message>
        <source>A - B with delete A</source>
        <translation>A - B、A を削除</translation>
    </message>
    <message>
        <source>B - A with delete B</source>
        <translation>B - A、B を削除</translation>
    </message>
    <message>
        <source>A exor B with delete A,B</source>
        <translation>A exor B、A と B を削除</translation>
    </message>
    <message>
        <source>A - B with delete A,B</source>
        <translation>A - B、A と B を削除</translation>
    </message>
    <message>
        <source>B - A with delete A,B</source>
        <translation>B - A、A と B を削除</translation>
    </message>
    <message>
        <source>Punch With Selection</source>
        <translation>選択で打ち抜く</translation>
    </message>
    <message>
        <source>QR-Code</source>
        <translation>QR コード</translation>
    </message>
    <message>
        <source>Delete Layer</source>
        <translation>レイヤを削除</translation>
    </message>
    <message>
        <source>Delete Text</source>
        <translation>テキストを削除</translation>
    </message>
    <message>
        <source>Map Layer</source>
        <translation>レイヤを割り当て</translation>
    </message>
    <message>
        <source>Show Statistic</source>
        <translation>統計を表示</translation>
    </message>
    <message>
        <source>Select Layer</source>
        <translation>レイヤを選択</translation>
    </message>
    <message>
        <source>Deselect Layer</source>
        <translation>レイヤを選択解除</translation>
    </message>
    <message>
        <source>Fracture</source>
        <translation>分割</translation>
    </message>
    <message>
        <source>Clear DRC</source>
        <translation>DRC を消去</translation>
    </message>
    <message>
        <source>Width Dependent Distance</source>
        <translation>幅に応じた間隔</translation>
    </message>
    <message>
        <source>Feature Request</source>
        <translation>機能の要望</translation>
    </message>
    <message>
        <source>Edit Technology Layer</source>
        <translation>テクノロジレイヤを編集</translation>
    </message>
    <message>
        <source>Edit Netlist</source>
        <translation>ネットリストを編集</translation>
    </message>
    <message>
        <source>Razive versus Loaded Netlist</source>
        <translation>Razive と読み込んだネットリストの比較</translation>
    </message>
    <message>
        <source>Extract Component</source>
        <translation>コンポーネントを抽出</translation>
    </message>
    <message>
        <source>Extract Component (manual)</source>
        <translation>コンポーネントを抽出 (手動)</translation>
    </message>
    <message>
        <source>Delete extracted Devices</source>
        <translation>抽出したデバイスを削除</translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation>選択の統計</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>パターンを検索</translation>
    </message>
    <message>
        <source>Delete Zero Width Path</source>
        <translation>幅 0 のパスを削除</translation>
    </message>
    <message>
        <source>Notewerk</source>
        <translation>Notewerk</translation>
    </message>
    <message>
        <source>Remove No DRC Violations</source>
        <translation>DRC 除外の違反を除去</translation>
    </message>
    <message>
        <source>Size Layer</source>
        <translation>レイヤのサイズ調整</translation>
    </message>
    <message>
        <source>Paint Details Level 4</source>
        <translation>詳細表示 レベル 4</translation>
    </message>
    <message>
        <source>Paint Details Level 5</source>
        <translation>詳細表示 レベル 5</translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation>自動配置</translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation>自動配線</translation>
    </message>
    <message>
        <source>Micro-QR-Code</source>
        <translation>マイクロ QR コード</translation>
    </message>
    <message>
        <source>Layer Density</source>
        <translation>レイヤ密度</translation>
    </message>
    <message>
        <source>only Rectangle</source>
        <translation>長方形のみ</translation>
    </message>
    <message>
        <source>Insert Slots...</source>
        <translation>スロットを挿入...</translation>
    </message>
    <message>
        <source>Separate Holes...</source>
        <translation>穴を分離...</translation>
    </message>
    <message>
        <source>Density Fill...</source>
        <translation>密度まで充填...</translation>
    </message>
    <message>
        <source>Select Labeled Shapes...</source>
        <translation>ラベル付き図形を選択...</translation>
    </message>
    <message>
        <source>Set Active Layer</source>
        <translation>アクティブレイヤを設定</translation>
    </message>
    <message>
        <source>Layer Visibility toggle</source>
        <translation>レイヤの表示切り替え</translation>
    </message>
    <message>
        <source>Hide Other Layer</source>
        <translation>他のレイヤを隠す</translation>
    </message>
    <message>
        <source>Show All Layer</source>
        <translation>すべてのレイヤを表示</translation>
    </message>
    <message>
        <source>Hide Unused Layers</source>
        <translation>未使用レイヤを隠す</translation>
    </message>
    <message>
        <source>Disable Unused Layers</source>
        <translation>未使用レイヤを無効化</translation>
    </message>
    <message>
        <source>Enable All Layers</source>
        <translation>すべてのレイヤを有効化</translation>
    </message>
    <message>
        <source>Hide Current Unused Layers</source>
        <translation>現在のセルの未使用レイヤを隠す</translation>
    </message>
    <message>
        <source>Disable All Layers</source>
        <translation>すべてのレイヤを無効化</translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation>レイヤ設定をインポート</translation>
    </message>
    <message>
        <source>Bus</source>
        <translation>バス</translation>
    </message>
    <message>
        <source>Wire</source>
        <translation>ワイヤ</translation>
    </message>
    <message>
        <source>Label Node</source>
        <translation>ノードに名前を付ける</translation>
    </message>
    <message>
        <source>Port</source>
        <translation>ポート</translation>
    </message>
    <message>
        <source>Bus Port</source>
        <translation>バスポート</translation>
    </message>
    <message>
        <source>Line</source>
        <translation>線</translation>
    </message>
    <message>
        <source>Rectangle</source>
        <translation>長方形</translation>
    </message>
    <message>
        <source>New Sheet</source>
        <translation>新規シート</translation>
    </message>
    <message>
        <source>Set Sheet Name</source>
        <translation>シート名を設定</translation>
    </message>
    <message>
        <source>Delete Sheet</source>
        <translation>シートを削除</translation>
    </message>
    <message>
        <source>New Component</source>
        <translation>新規コンポーネント</translation>
    </message>
    <message>
        <source>Edit Component</source>
        <translation>コンポーネントを編集</translation>
    </message>
    <message>
        <source>Select Component</source>
        <translation>コンポーネントを選ぶ</translation>
    </message>
    <message>
        <source>Ground</source>
        <translation>グランド</translation>
    </message>
    <message>
        <source>Set Color</source>
        <translation>色を設定</translation>
    </message>
    <message>
        <source>Edit Item</source>
        <translation>項目を編集</translation>
    </message>
    <message>
        <source>Copy to Razive</source>
        <translation>Razive へコピー</translation>
    </message>
    <message>
        <source>Use as Component</source>
        <translation>コンポーネントとして使用</translation>
    </message>
    <message>
        <source>Add Component Library</source>
        <translation>コンポーネントライブラリを追加</translation>
    </message>
    <message>
        <source>Component Info</source>
        <translation>コンポーネント情報</translation>
    </message>
    <message>
        <source>Execute</source>
        <translation>実行</translation>
    </message>
    <message>
        <source>Close</source>
        <translation>閉じる</translation>
    </message>
    <message>
        <source>Save All</source>
        <translation>すべて保存</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>検索</translation>
    </message>
    <message>
        <source>Search Next</source>
        <translation>次を検索</translation>
    </message>
    <message>
        <source>Replace</source>
        <translation>置換</translation>
    </message>
    <message>
        <source>Close Tool</source>
        <translation>ツールを閉じる</translation>
    </message>
    <message>
        <source>noname</source>
        <translation>名称なし</translation>
    </message>
    <message>
        <source>Open...</source>
        <translation>開く...</translation>
    </message>
    <message>
        <source>Attach...</source>
        <translation>追加...</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>保存</translation>
    </message>
    <message>
        <source>Print...</source>
        <translation>印刷...</translation>
    </message>
    <message>
        <source>Point select</source>
        <translation>点の選択</translation>
    </message>
    <message>
        <source>Form select</source>
        <translation>図形の選択</translation>
    </message>
    <message>
        <source>Cell select</source>
        <translation>セルの選択</translation>
    </message>
    <message>
        <source>Point deselect</source>
        <translation>点の選択解除</translation>
    </message>
    <message>
        <source>Form deselect</source>
        <translation>図形の選択解除</translation>
    </message>
    <message>
        <source>Cell deselect</source>
        <translation>セルの選択解除</translation>
    </message>
    <message>
        <source>Save As...</source>
        <translation>名前を付けて保存...</translation>
    </message>
    <message>
        <source>Reset Layers</source>
        <translation>レイヤをリセット</translation>
    </message>
    <message>
        <source>Select Cell...</source>
        <translation>セルを選ぶ...</translation>
    </message>
    <message>
        <source>Fine Routing</source>
        <translation>細かい配線</translation>
    </message>
    <message>
        <source>Layer Sort by Number</source>
        <translation>レイヤを番号順に</translation>
    </message>
    <message>
        <source>Layer Sort by Name</source>
        <translation>レイヤを名前順に</translation>
    </message>
    <message>
        <source>Layer Sort by 3D Level</source>
        <translation>レイヤを 3D の高さ順に</translation>
    </message>
    <message>
        <source>Layers as Block</source>
        <translation>レイヤをブロック表示</translation>
    </message>
    <message>
        <source>Layers as List</source>
        <translation>レイヤをリスト表示</translation>
    </message>
    <message>
        <source>Open Razive...</source>
        <translation>Razive を開く...</translation>
    </message>
    <message>
        <source>Flat...</source>
        <translation>フラット化...</translation>
    </message>
    <message>
        <source>Group...</source>
        <translation>グループ...</translation>
    </message>
    <message>
        <source>Attributes</source>
        <translation>属性</translation>
    </message>
    <message>
        <source>More Options</source>
        <translation>詳細オプション</translation>
    </message>
    <message>
        <source>R extraction choose shape</source>
        <translation>R 抽出: 図形を選ぶ</translation>
    </message>
    <message>
        <source>R extraction set port</source>
        <translation>R 抽出: ポートを選ぶ</translation>
    </message>
    <message>
        <source>C extraction add conductor</source>
        <translation>C 抽出: 導体を追加</translation>
    </message>
    <message>
        <source>C extraction add ground</source>
        <translation>C 抽出: グランドを追加</translation>
    </message>
    <message>
        <source>C extraction clear all</source>
        <translation>C 抽出: すべて消去</translation>
    </message>
    <message>
        <source>Import Component</source>
        <translation>コンポーネントをインポート</translation>
    </message>
    <message>
        <source>Save of OpenAccess schematic</source>
        <translation>OpenAccess回路図の保存</translation>
    </message>
    <message>
        <source>Open of OpenAccess schematic</source>
        <translation>OpenAccess 回路図を開く</translation>
    </message>
    <message>
        <source>The units of the design have to be greater than 0.</source>
        <translation>設計の単位は 0 より大きくなければなりません。</translation>
    </message>
    <message>
        <source>not readable</source>
        <translation>読み取れません</translation>
    </message>
    <message>
        <source>No layers were found: nothing has changed.</source>
        <translation>レイヤが見つかりません: 何も変更されていません。</translation>
    </message>
    <message>
        <source>A merge has left both versions in the file, from line %1 on. Keep one of them in a text editor.</source>
        <translation>マージ後のファイルに、%1 行目から両方の版が残っています。テキストエディタでどちらか一方を残してください。</translation>
    </message>
</context>
<context>
    <name>Translator</name>
    <message>
        <source>Translation sources</source>
        <translation>翻訳ソース</translation>
    </message>
    <message>
        <source>Compiled translations</source>
        <translation>コンパイル済み翻訳</translation>
    </message>
    <message>
        <source>Cannot open stdin!? (%1)</source>
        <translation>標準入力を開けません (%1)</translation>
    </message>
    <message>
        <source>Cannot open %1: %2</source>
        <translation>%1 を開けません: %2</translation>
    </message>
    <message>
        <source>Unknown format %1 for file %2</source>
        <translation>ファイル %2 の形式 %1 は不明です</translation>
    </message>
    <message>
        <source>No loader for format %1 found</source>
        <translation>形式 %1 を読めません</translation>
    </message>
    <message>
        <source>Cannot save %1 files</source>
        <translation>%1 ファイルを保存できません</translation>
    </message>
    <message>
        <source>Cannot open stdout!? (%1)</source>
        <translation>標準出力を開けません (%1)</translation>
    </message>
    <message>
        <source>Cannot create %1: %2</source>
        <translation>%1 を作成できません: %2</translation>
    </message>
    <message>
        <source>No .qm saver available.</source>
        <translation>.qm ファイルを保存できません。</translation>
    </message>
    <message>
        <source>Not a translation source</source>
        <translation>翻訳ソースではありません</translation>
    </message>
    <message>
        <source>Line %1: %2</source>
        <translation>%1 行: %2</translation>
    </message>
</context>
<context>
    <name>aPlacerDialog</name>
    <message>
        <source>Automatic Placer</source>
        <translation>自動配置</translation>
    </message>
    <message>
        <source>digital</source>
        <translation>デジタル</translation>
    </message>
    <message>
        <source>place digital cells</source>
        <translation>デジタルセルを配置</translation>
    </message>
    <message>
        <source>step and repeat layer:</source>
        <translation>ステップアンドリピートのレイヤ:</translation>
    </message>
    <message>
        <source>analog</source>
        <translation>アナログ</translation>
    </message>
    <message>
        <source>place analog cells</source>
        <translation>アナログセルを配置</translation>
    </message>
    <message>
        <source>cell distance:</source>
        <translation>セルの間隔:</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>ap</name>
    <message>
        <source>Invalid Header</source>
        <translation>ヘッダが不正です</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>不明な項目</translation>
    </message>
    <message>
        <source>Open of AP-File</source>
        <translation>AP ファイルを開く</translation>
    </message>
    <message>
        <source>Import of AP-File</source>
        <translation>AP ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with AP-File</source>
        <translation>AP ファイルで更新</translation>
    </message>
    <message>
        <source>AP-File is not converted to the real layout. See documentation for details.</source>
        <translation>AP ファイルは実際のレイアウトに変換されません。詳しくは説明書をご覧ください。</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Save of AP-File</source>
        <translation>AP ファイルの保存</translation>
    </message>
    <message>
        <source>AP file format can not be saved. Choose an other format!</source>
        <translation>AP 形式では保存できません。別の形式を選んでください。</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>ファイルが破損しています。</translation>
    </message>
</context>
<context>
    <name>arcFields</name>
    <message>
        <source>center</source>
        <translation>中心</translation>
    </message>
    <message>
        <source>radius</source>
        <translation>半径</translation>
    </message>
    <message>
        <source>angles</source>
        <translation>角度</translation>
    </message>
    <message>
        <source>start</source>
        <translation>開始</translation>
    </message>
    <message>
        <source>end</source>
        <translation>終了</translation>
    </message>
    <message>
        <source>number of points</source>
        <translation>点の数</translation>
    </message>
</context>
<context>
    <name>backgroundDock</name>
    <message>
        <source>Background</source>
        <translation>背景</translation>
    </message>
</context>
<context>
    <name>backgroundModule</name>
    <message>
        <source>Save of Background Images</source>
        <translation>背景画像の保存</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>ファイル %1 に書き込めません。</translation>
    </message>
    <message>
        <source>scale x +</source>
        <translation>x 倍率 +</translation>
    </message>
    <message>
        <source>scale x -</source>
        <translation>x 倍率 -</translation>
    </message>
    <message>
        <source>scale y +</source>
        <translation>y 倍率 +</translation>
    </message>
    <message>
        <source>scale y -</source>
        <translation>y 倍率 -</translation>
    </message>
    <message>
        <source>lock x/y ratio</source>
        <translation>x/y の比を固定</translation>
    </message>
    <message>
        <source>rotate ccw</source>
        <translation>左へ回転</translation>
    </message>
    <message>
        <source>rotate cw</source>
        <translation>右へ回転</translation>
    </message>
    <message>
        <source>shear, move left bottom</source>
        <translation>せん断、下を左へ</translation>
    </message>
    <message>
        <source>shear, move right bottom</source>
        <translation>せん断、下を右へ</translation>
    </message>
    <message>
        <source>shear, upper right side</source>
        <translation>せん断、右側を上へ</translation>
    </message>
    <message>
        <source>shear, lower right side</source>
        <translation>せん断、右側を下へ</translation>
    </message>
    <message>
        <source>reset shear</source>
        <translation>せん断をリセット</translation>
    </message>
    <message>
        <source>set shape color via color dialog</source>
        <translation>図形の色をダイアログで設定</translation>
    </message>
    <message>
        <source>choose shape color from image</source>
        <translation>図形の色を画像から選ぶ</translation>
    </message>
    <message>
        <source>preview selected color</source>
        <translation>選んだ色のプレビュー</translation>
    </message>
    <message>
        <source>set background color via color dialog</source>
        <translation>背景色をダイアログで設定</translation>
    </message>
    <message>
        <source>choose background color from image</source>
        <translation>背景色を画像から選ぶ</translation>
    </message>
    <message>
        <source>preview background color</source>
        <translation>背景色のプレビュー</translation>
    </message>
    <message>
        <source>Select Image</source>
        <translation>画像を選ぶ</translation>
    </message>
    <message>
        <source>anchor to center</source>
        <translation>アンカーを中央へ</translation>
    </message>
    <message>
        <source>anchor to top left</source>
        <translation>アンカーを左上へ</translation>
    </message>
    <message>
        <source>vectorize pixel mode</source>
        <translation>ピクセルでベクトル化</translation>
    </message>
    <message>
        <source>vectorize threshold mode</source>
        <translation>しきい値でベクトル化</translation>
    </message>
    <message>
        <source>pixel graphics</source>
        <translation>ピクセル画像</translation>
    </message>
    <message>
        <source>plug ins</source>
        <translation>プラグイン</translation>
    </message>
    <message>
        <source>all files</source>
        <translation>すべてのファイル</translation>
    </message>
    <message>
        <source>choose background image</source>
        <translation>背景画像を選ぶ</translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation>中止しました。</translation>
    </message>
    <message>
        <source>%1 can not be loaded.</source>
        <translation>%1 を読み込めません。</translation>
    </message>
    <message>
        <source>No shapes found. Check the colors and the areas to ignore.</source>
        <translation>図形が見つかりません。色と無視する領域を確認してください。</translation>
    </message>
</context>
<context>
    <name>backgroundWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>フォーム</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>設定</translation>
    </message>
    <message>
        <source>display mode</source>
        <translation>表示モード</translation>
    </message>
    <message>
        <source>mix images and shapes</source>
        <translation>画像と図形を混ぜる</translation>
    </message>
    <message>
        <source>images in background</source>
        <translation>画像を背景に</translation>
    </message>
    <message>
        <source>images in front of shapes</source>
        <translation>画像を図形の前に</translation>
    </message>
    <message>
        <source>all images</source>
        <translation>すべての画像</translation>
    </message>
    <message>
        <source>image</source>
        <translation>画像</translation>
    </message>
    <message>
        <source>position</source>
        <translation>位置</translation>
    </message>
    <message>
        <source>anchor</source>
        <translation>アンカー</translation>
    </message>
    <message>
        <source>center</source>
        <translation>中心</translation>
    </message>
    <message>
        <source>top left</source>
        <translation>左上</translation>
    </message>
    <message>
        <source>Xanchor</source>
        <translation>X アンカー</translation>
    </message>
    <message>
        <source>Yanchor</source>
        <translation>Y アンカー</translation>
    </message>
    <message>
        <source>scale</source>
        <translation>倍率</translation>
    </message>
    <message>
        <source>(userunits/pixel)</source>
        <translation>(ユーザー単位/ピクセル)</translation>
    </message>
    <message>
        <source>rotation</source>
        <translation>回転</translation>
    </message>
    <message>
        <source>shear</source>
        <translation>せん断</translation>
    </message>
    <message>
        <source>Vectorize</source>
        <translation>ベクトル化</translation>
    </message>
    <message>
        <source>Pixel</source>
        <translation>ピクセル</translation>
    </message>
    <message>
        <source>shape color</source>
        <translation>図形の色</translation>
    </message>
    <message>
        <source>range:</source>
        <translation>範囲:</translation>
    </message>
    <message>
        <source>ignore</source>
        <translation>無視</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>ピクセル</translation>
    </message>
    <message>
        <source>Threshold</source>
        <translation>しきい値</translation>
    </message>
    <message>
        <source>background color</source>
        <translation>背景色</translation>
    </message>
    <message>
        <source>threshold</source>
        <translation>しきい値</translation>
    </message>
    <message>
        <source>rising</source>
        <translation>上昇</translation>
    </message>
    <message>
        <source>faling</source>
        <translation>下降</translation>
    </message>
</context>
<context>
    <name>barcodeMode</name>
    <message>
        <source>Cannot read barcode!</source>
        <translation>バーコードを読めません。</translation>
    </message>
    <message>
        <source>Barcode Reader</source>
        <translation>バーコードリーダー</translation>
    </message>
    <message>
        <source>Content of the Barcode:</source>
        <translation>バーコードの内容:</translation>
    </message>
</context>
<context>
    <name>barcodeModule</name>
    <message>
        <source>%1 can not hold this text!</source>
        <translation>%1 はこのテキストを表せません。</translation>
    </message>
    <message>
        <source>The area is too small for this barcode!</source>
        <translation>このバーコードには領域が小さすぎます。</translation>
    </message>
</context>
<context>
    <name>boardLayers</name>
    <message>
        <source>Disabled layer is not saved</source>
        <translation>無効なレイヤは保存されません</translation>
    </message>
</context>
<context>
    <name>boolOnLayerDialog</name>
    <message>
        <source>Bool on Layer</source>
        <translation>レイヤのブール演算</translation>
    </message>
    <message>
        <source>layer set A</source>
        <translation>レイヤ群 A</translation>
    </message>
    <message>
        <source>layer set B</source>
        <translation>レイヤ群 B</translation>
    </message>
    <message>
        <source>boolean operation</source>
        <translation>ブール演算</translation>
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
        <translation>A マージ</translation>
    </message>
    <message>
        <source>A invert</source>
        <translation>A 反転</translation>
    </message>
    <message>
        <source>A xor</source>
        <translation>A xor</translation>
    </message>
    <message>
        <source>result layer</source>
        <translation>結果のレイヤ</translation>
    </message>
    <message>
        <source>delete layer before</source>
        <translation>先にレイヤを消去</translation>
    </message>
    <message>
        <source>frames</source>
        <translation>枠</translation>
    </message>
    <message>
        <source>auto</source>
        <translation>自動</translation>
    </message>
    <message>
        <source>border:</source>
        <translation>境界:</translation>
    </message>
    <message>
        <source>no merge</source>
        <translation>マージしない</translation>
    </message>
    <message>
        <source>merge small
shapes</source>
        <translation>小さな図形を
マージ</translation>
    </message>
    <message>
        <source>merge all</source>
        <translation>すべてマージ</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>booleanHandler</name>
    <message>
        <source>Boolean: complete. The result lies above the shapes that layer %1 had before.</source>
        <translation>ブール演算: 完了。結果は、レイヤ %1 に前からあった図形の上にあります。</translation>
    </message>
    <message>
        <source>The recording begins anew with the groups A and B: please set them again.</source>
        <translation>記録は群 A と B から改めて始まります。もう一度設定してください。</translation>
    </message>
    <message>
        <source>Another cell has been opened meanwhile. Please set the groups A and B again.</source>
        <translation>その間に別のセルが開かれました。群 A と B をもう一度設定してください。</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>エラー: 処理中です。お待ちください。</translation>
    </message>
    <message>
        <source>boolean operation: no shape set</source>
        <translation>ブール演算: 図形が設定されていません</translation>
    </message>
    <message>
        <source>boolean operation failed: the shapes stay as they are</source>
        <translation>ブール演算に失敗: 図形はそのままです</translation>
    </message>
    <message>
        <source>Merge selected shapes to layer:</source>
        <translation>選択した図形をマージするレイヤ:</translation>
    </message>
    <message>
        <source>&quot;%1&quot; is no operation: the result is A+B. There are %2</source>
        <translation>「%1」という演算はありません。結果は A+B です。使える演算: %2</translation>
    </message>
</context>
<context>
    <name>booleanThreadManager</name>
    <message>
        <source>Boolean: failed, a part of the result is missing</source>
        <translation>ブール演算: 失敗、結果の一部がありません</translation>
    </message>
    <message>
        <source>Boolean: failed, the memory is full</source>
        <translation>ブール演算: 失敗、メモリが足りません</translation>
    </message>
</context>
<context>
    <name>boxEdges</name>
    <message>
        <source>top</source>
        <translation>上</translation>
    </message>
    <message>
        <source>left</source>
        <translation>左</translation>
    </message>
    <message>
        <source>width</source>
        <translation>幅</translation>
    </message>
    <message>
        <source>height</source>
        <translation>高さ</translation>
    </message>
    <message>
        <source>right</source>
        <translation>右</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>下</translation>
    </message>
</context>
<context>
    <name>boxpropertiesdialog</name>
    <message>
        <source>Box Properties</source>
        <translation>ボックスのプロパティ</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>データタイプ</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>座標</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>brd</name>
    <message>
        <source>Unknown main entry</source>
        <translation>不明な最上位項目</translation>
    </message>
    <message>
        <source>%1 (line %2)</source>
        <translation>%1 (%2 行)</translation>
    </message>
    <message>
        <source>unknown/unsupported element</source>
        <translation>不明または未対応の要素</translation>
    </message>
    <message>
        <source>Unknown package</source>
        <translation>不明なパッケージ</translation>
    </message>
    <message>
        <source>Open of File</source>
        <translation>ファイルを開く</translation>
    </message>
    <message>
        <source>Import of File</source>
        <translation>ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with File</source>
        <translation>ファイルで更新</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>What takes copper away is left out.</source>
        <translation>銅箔の切り抜きは省かれます。</translation>
    </message>
    <message>
        <source>A pour is drawn without gaps around other nets.</source>
        <translation>ベタパターンは他のネットとの間隔なしで描かれます。</translation>
    </message>
</context>
<context>
    <name>cell</name>
    <message>
        <source>Flatten</source>
        <translation>フラット化</translation>
    </message>
</context>
<context>
    <name>cellSelectDialog</name>
    <message>
        <source>Select Cell</source>
        <translation>セルを選ぶ</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>cellrefarraypropertiesdialog</name>
    <message>
        <source>Cellrefarray Properties</source>
        <translation>セル配列のプロパティ</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>セル</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>変換</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>原点</translation>
    </message>
    <message>
        <source>repeat</source>
        <translation>繰り返し</translation>
    </message>
    <message>
        <source>step x</source>
        <translation>x ピッチ</translation>
    </message>
    <message>
        <source>step y</source>
        <translation>y ピッチ</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>cellrefpropertiesdialog</name>
    <message>
        <source>Cellref Properties</source>
        <translation>セル参照のプロパティ</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>セル</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>原点</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>変換</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>checkRun</name>
    <message>
        <source>, %1 shapes checked.</source>
        <translation>、%1 個の図形を検査。</translation>
    </message>
    <message>
        <source>layer %1 is empty</source>
        <translation>レイヤ %1 は空です</translation>
    </message>
    <message>
        <source>nothing on layer %1 in view</source>
        <translation>表示範囲のレイヤ %1 には何もありません</translation>
    </message>
    <message>
        <source>nothing on layer %1 in the region</source>
        <translation>領域内のレイヤ %1 には何もありません</translation>
    </message>
    <message>
        <source>self-intersections that were repaired when the file was read: %1</source>
        <translation>ファイルを読むときに直した自己交差: %1</translation>
    </message>
    <message>
        <source>There is no region to check yet. Define one, or check the whole cell.</source>
        <translation>検査する領域がまだありません。領域を決めるか、セル全体を検査してください。</translation>
    </message>
    <message>
        <source>A layer to check doesn&apos;t exist.</source>
        <translation>検査するレイヤが存在しません。</translation>
    </message>
    <message>
        <source>no errors</source>
        <translation>エラーなし</translation>
    </message>
    <message>
        <source>%1 errors</source>
        <translation>%1 個のエラー</translation>
    </message>
    <message>
        <source>%1 errors, the first ones have markers</source>
        <translation>%1 個のエラー、最初のものに印があります</translation>
    </message>
    <message>
        <source>The windows are too small for the area: there would be more than ten million.</source>
        <translation>領域に対してウィンドウが小さすぎます: 1000万個を超えてしまいます。</translation>
    </message>
    <message>
        <source>The memory is full.</source>
        <translation>メモリが足りません。</translation>
    </message>
    <message>
        <source>not completed</source>
        <translation>未完了</translation>
    </message>
    <message>
        <source>without shapes that are surrounded all round: &quot;Inside&quot; measures those</source>
        <translation>全周を囲まれた図形を除く（「内側」で測定します）</translation>
    </message>
    <message>
        <source>without shapes up to twice the distance in size: they always pass</source>
        <translation>距離の2倍までの大きさの図形を除く（常に合格します）</translation>
    </message>
    <message>
        <source>violations in the list: %1</source>
        <translation>リスト内の違反: %1</translation>
    </message>
    <message>
        <source>in view only</source>
        <translation>表示範囲のみ</translation>
    </message>
    <message>
        <source>in the region only</source>
        <translation>領域内のみ</translation>
    </message>
</context>
<context>
    <name>cif</name>
    <message>
        <source>File corrupt.</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>不明な項目</translation>
    </message>
    <message>
        <source>Entry not used</source>
        <translation>使われない項目</translation>
    </message>
    <message>
        <source>&quot;4A&quot; Declare cell boundary</source>
        <translation>「4A」セル境界の宣言</translation>
    </message>
    <message>
        <source>&quot;4B&quot; Attach instance name to cell</source>
        <translation>「4B」セルへのインスタンス名の付加</translation>
    </message>
    <message>
        <source>&quot;4&quot; not known</source>
        <translation>「4」は不明</translation>
    </message>
    <message>
        <source>Box outside cell. Element ignored.</source>
        <translation>セルの外にボックスがあります。要素を無視しました。</translation>
    </message>
    <message>
        <source>Polygon outside cell. Element ignored.</source>
        <translation>セルの外にポリゴンがあります。要素を無視しました。</translation>
    </message>
    <message>
        <source>Path outside cell. Element ignored.</source>
        <translation>セルの外にパスがあります。要素を無視しました。</translation>
    </message>
    <message>
        <source>Circle outside cell. Element ignored.</source>
        <translation>セルの外に円があります。要素を無視しました。</translation>
    </message>
    <message>
        <source>Cell reference outside cell. Element ignored.</source>
        <translation>セルの外にセル参照があります。要素を無視しました。</translation>
    </message>
    <message>
        <source>Unknown transformation</source>
        <translation>不明な変換</translation>
    </message>
    <message>
        <source>Open of CIF-File</source>
        <translation>CIF ファイルを開く</translation>
    </message>
    <message>
        <source>Import of CIF-File</source>
        <translation>CIF ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with CIF-File</source>
        <translation>CIF ファイルで更新</translation>
    </message>
    <message>
        <source>Absolute width is not possible in CIF format.</source>
        <translation>CIF 形式では絶対幅は使えません。</translation>
    </message>
    <message>
        <source>Text is saved as &quot;4N&quot; record (signal label)</source>
        <translation>テキストは「4N」レコード (信号名) として保存されます</translation>
    </message>
    <message>
        <source>cellref magnification is ignored</source>
        <translation>セル参照の倍率は無視されます</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>配列がファイルには大きすぎるため、データが失われました。</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>セル参照が循環しているため保存できません</translation>
    </message>
    <message>
        <source>Save of CIF-File</source>
        <translation>CIF ファイルの保存</translation>
    </message>
    <message>
        <source>Numbers are missing, damaged or out of range.</source>
        <translation>数値が不足しているか、破損しているか、範囲外です。</translation>
    </message>
    <message>
        <source>Blanks, commas and semicolons can not be saved in texts of CIF files.</source>
        <translation>CIF ファイルのテキストには空白、コンマ、セミコロンを保存できません。</translation>
    </message>
</context>
<context>
    <name>command</name>
    <message>
        <source>Change of the design</source>
        <translation>デザインの変更</translation>
    </message>
</context>
<context>
    <name>compSelectDialog</name>
    <message>
        <source>Select Component</source>
        <translation>コンポーネントを選ぶ</translation>
    </message>
</context>
<context>
    <name>componentChooser</name>
    <message>
        <source>Select Library</source>
        <translation>ライブラリを選択</translation>
    </message>
</context>
<context>
    <name>componentFields</name>
    <message>
        <source>component</source>
        <translation>コンポーネント</translation>
    </message>
    <message>
        <source>devicename</source>
        <translation>デバイス名</translation>
    </message>
    <message>
        <source>delete item</source>
        <translation>項目を削除</translation>
    </message>
    <message>
        <source>add item</source>
        <translation>項目を追加</translation>
    </message>
    <message>
        <source>parameter</source>
        <translation>パラメータ</translation>
    </message>
    <message>
        <source>value</source>
        <translation>値</translation>
    </message>
</context>
<context>
    <name>components</name>
    <message>
        <source>Component</source>
        <translation>コンポーネント</translation>
    </message>
    <message>
        <source>Select Component</source>
        <translation>コンポーネントを選ぶ</translation>
    </message>
    <message>
        <source>Import to Library</source>
        <translation>ライブラリへインポート</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>File contains no component.</source>
        <translation>ファイルにコンポーネントがありません。</translation>
    </message>
    <message>
        <source>The component can&apos;t be saved in its library.</source>
        <translation>部品をライブラリに保存できません。</translation>
    </message>
    <message>
        <source>Somebody else has changed it there.</source>
        <translation>他の人がそこで変更しています。</translation>
    </message>
    <message>
        <source>The library is too large.</source>
        <translation>ライブラリが大きすぎます。</translation>
    </message>
</context>
<context>
    <name>csv</name>
    <message>
        <source>Line without numbers ignored</source>
        <translation>数値のない行を無視しました</translation>
    </message>
    <message>
        <source>File corrupt: no line has two numbers with &quot;%1&quot; between them.</source>
        <translation>ファイルが壊れています。「%1」で区切られた 2 つの数値を持つ行がありません。</translation>
    </message>
    <message>
        <source>Open of CSV-File</source>
        <translation>CSV ファイルを開く</translation>
    </message>
    <message>
        <source>Import of CSV-File</source>
        <translation>CSV ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with CSV-File</source>
        <translation>CSV ファイルで更新</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Save of CSV-File</source>
        <translation>CSV ファイルの保存</translation>
    </message>
    <message>
        <source>Only selected path and polygon elements in the current cell will be saved.</source>
        <translation>現在のセルで選択したパスとポリゴンだけが保存されます。</translation>
    </message>
    <message>
        <source>No box, path or polygon is selected: only these are saved.</source>
        <translation>矩形、パス、ポリゴンが選択されていません。保存されるのはこれらだけです。</translation>
    </message>
</context>
<context>
    <name>dataEntryDialog</name>
    <message>
        <source>Barcode</source>
        <translation>バーコード</translation>
    </message>
    <message>
        <source>Enter the barcode data:</source>
        <translation>バーコードのデータ:</translation>
    </message>
</context>
<context>
    <name>dc2</name>
    <message>
        <source>unsupported entity</source>
        <translation>未対応の要素</translation>
    </message>
    <message>
        <source>The unit of the file is no number.</source>
        <translation>ファイルの単位が数値ではありません。</translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation>レイヤが範囲外です</translation>
    </message>
    <message>
        <source>Open of DC2-File/NPGS</source>
        <translation>DC2/NPGS ファイルを開く</translation>
    </message>
    <message>
        <source>Import of DC2-File/NPGS</source>
        <translation>DC2/NPGS ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with DC2-File/NPGS</source>
        <translation>DC2/NPGS ファイルで更新</translation>
    </message>
    <message>
        <source>Save of DC2-File/NPGS</source>
        <translation>DC2/NPGS ファイルの保存</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
</context>
<context>
    <name>def</name>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
    <message>
        <source>can not process entry</source>
        <translation>項目を処理できません</translation>
    </message>
    <message>
        <source>Unknown orientation</source>
        <translation>不明な向き</translation>
    </message>
    <message>
        <source>Open of DEF-File</source>
        <translation>DEF ファイルを開く</translation>
    </message>
    <message>
        <source>Import of DEF-File</source>
        <translation>DEF ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with DEF-File</source>
        <translation>DEF ファイルで更新</translation>
    </message>
    <message>
        <source>The DEF file format is strong connected with the corresponding LEF file. For a correct display please open the corresponding LEF file first and then import or attach the DEF file.</source>
        <translation>DEF ファイルは対応する LEF ファイルと密接に関係しています。正しく表示するには、先に LEF ファイルを開き、それから DEF ファイルをインポートまたは追加してください。</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>Unknown layer</source>
        <translation>不明なレイヤ</translation>
    </message>
    <message>
        <source>Too many vias, data lost!</source>
        <translation>ビアが多すぎるため、データが失われました。</translation>
    </message>
    <message>
        <source>Unknown routing rule, wires have the width of their layer.</source>
        <translation>配線規則が不明なため、配線はレイヤの幅になります。</translation>
    </message>
    <message>
        <source>Unknown via</source>
        <translation>不明なビア</translation>
    </message>
    <message>
        <source>Turned cells may lie in wrong places, since their size isn&apos;t known. Attach their LEF file first, or set the layer of their bounding boxes.</source>
        <translation>回転したセルの大きさが不明なため、位置が正しくない可能性があります。先にそのLEFファイルを追加するか、外枠のレイヤを設定してください。</translation>
    </message>
</context>
<context>
    <name>densityFillDialog</name>
    <message>
        <source>Density Fill</source>
        <translation>密度充填</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>density</source>
        <translation>密度</translation>
    </message>
    <message>
        <source>minimum distances</source>
        <translation>最小間隔</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>describedCells</name>
    <message>
        <source>Changed cells lose the properties that they had in the file.</source>
        <translation>変更されたセルは、ファイルにあったプロパティを失います。</translation>
    </message>
    <message>
        <source>Only GDSII files keep the parameters of cells.</source>
        <translation>セルのパラメータを保持できるのは GDSII ファイルだけです。</translation>
    </message>
    <message>
        <source>Only OASIS files keep the properties of cells.</source>
        <translation>セルのプロパティを保持できるのは OASIS ファイルだけです。</translation>
    </message>
    <message>
        <source>Only the opened file keeps the parameters of cells.</source>
        <translation>セルのパラメータを保持するのは、開いたファイルだけです。</translation>
    </message>
</context>
<context>
    <name>designPage</name>
    <message>
        <source>user units</source>
        <translation>ユーザー単位</translation>
    </message>
    <message>
        <source>database units</source>
        <translation>データベース単位</translation>
    </message>
    <message>
        <source>keep resulting size of design</source>
        <translation>デザインの実寸を保つ</translation>
    </message>
    <message>
        <source>keep coordinates, scale resulting size</source>
        <translation>座標を保ち、実寸を変える</translation>
    </message>
    <message>
        <source>Maskwerk</source>
        <translation>Maskwerk</translation>
    </message>
    <message>
        <source>The design is too large for this database unit. It keeps its present one.</source>
        <translation>デザインがこのデータベース単位には大きすぎます。現在の単位のままです。</translation>
    </message>
</context>
<context>
    <name>detachHolesDialog</name>
    <message>
        <source>Separate Holes</source>
        <translation>穴を分離</translation>
    </message>
    <message>
        <source>outline layer</source>
        <translation>輪郭のレイヤ</translation>
    </message>
    <message>
        <source>hole layer</source>
        <translation>穴のレイヤ</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>display3d</name>
    <message>
        <source>top</source>
        <translation>上</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>下</translation>
    </message>
</context>
<context>
    <name>displayCellDialog</name>
    <message>
        <source>Display Cells</source>
        <translation>セルを表示</translation>
    </message>
    <message>
        <source>show name</source>
        <translation>名前を表示</translation>
    </message>
    <message>
        <source>show cell</source>
        <translation>セルを表示</translation>
    </message>
    <message>
        <source>show origin</source>
        <translation>原点を表示</translation>
    </message>
    <message>
        <source>depth</source>
        <translation>深さ</translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation>無制限</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>displayPage</name>
    <message>
        <source>general</source>
        <translation>全般</translation>
    </message>
    <message>
        <source>paint engine</source>
        <translation>描画エンジン</translation>
    </message>
    <message>
        <source>unsorted</source>
        <translation>並べ替えなし</translation>
    </message>
    <message>
        <source>sorted (like 3d view)</source>
        <translation>並べ替え (3D ビューと同じ)</translation>
    </message>
    <message>
        <source>transparent</source>
        <translation>透明</translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation>変更はプログラムの再起動後に有効になります。</translation>
    </message>
    <message>
        <source>mouse form</source>
        <translation>マウスの形</translation>
    </message>
    <message>
        <source>mouse</source>
        <translation>マウス</translation>
    </message>
    <message>
        <source>background</source>
        <translation>背景</translation>
    </message>
    <message>
        <source>grid</source>
        <translation>グリッド</translation>
    </message>
    <message>
        <source>select</source>
        <translation>選択</translation>
    </message>
    <message>
        <source>highlight </source>
        <translation>強調表示 </translation>
    </message>
    <message>
        <source>zero</source>
        <translation>原点</translation>
    </message>
    <message>
        <source>text</source>
        <translation>テキスト</translation>
    </message>
    <message>
        <source>font</source>
        <translation>フォント</translation>
    </message>
    <message>
        <source>iteration</source>
        <translation>繰り返し</translation>
    </message>
    <message>
        <source>Information text size (e.g. ruler)</source>
        <translation>情報テキストのサイズ (ルーラーなど)</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>ピクセル</translation>
    </message>
    <message>
        <source>drawing</source>
        <translation>描画</translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation>セル参照</translation>
    </message>
    <message>
        <source>show name</source>
        <translation>名前を表示</translation>
    </message>
    <message>
        <source>show cell</source>
        <translation>セルを表示</translation>
    </message>
    <message>
        <source>show origin</source>
        <translation>原点を表示</translation>
    </message>
    <message>
        <source>depth</source>
        <translation>深さ</translation>
    </message>
    <message>
        <source>unlimited</source>
        <translation>無制限</translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation>自動グリッド</translation>
    </message>
    <message>
        <source>minimum grid</source>
        <translation>最小グリッド</translation>
    </message>
    <message>
        <source>offset</source>
        <translation>オフセット</translation>
    </message>
    <message>
        <source>render text</source>
        <translation>テキストを描画</translation>
    </message>
    <message>
        <source>ignore rotation and mirror
 of text elements</source>
        <translation>テキストの回転と反転を
無視</translation>
    </message>
    <message>
        <source>edit in place</source>
        <translation>インプレース編集</translation>
    </message>
    <message>
        <source>display surround</source>
        <translation>周囲を表示</translation>
    </message>
</context>
<context>
    <name>drawingField</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>エラー: 処理中です。お待ちください。</translation>
    </message>
    <message>
        <source>Move/Scale</source>
        <translation>移動/拡大縮小</translation>
    </message>
    <message>
        <source>Copy/Move</source>
        <translation>コピー/移動</translation>
    </message>
    <message>
        <source>Add to</source>
        <translation>図形に追加</translation>
    </message>
    <message>
        <source>Subtract from</source>
        <translation>図形から引く</translation>
    </message>
    <message>
        <source>Cell Descent</source>
        <translation>セルの中へ</translation>
    </message>
    <message>
        <source>Shapes pasted: %1. They lie exactly on the copied ones.</source>
        <translation>貼り付けた図形: %1。コピー元の図形とちょうど重なっています。</translation>
    </message>
    <message>
        <source>pattern search: %1% completed</source>
        <translation>パターン検索: %1% 完了</translation>
    </message>
    <message>
        <source>This change is not recorded.</source>
        <translation>この変更は記録されません。</translation>
    </message>
    <message>
        <source>This change can&apos;t be undone.</source>
        <translation>この変更は元に戻せません。</translation>
    </message>
    <message>
        <source>Not recorded: this change is older than the recording.</source>
        <translation>記録されません: この変更は記録より前のものです。</translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: it would contain itself</source>
        <translation>「%1」は自身を含むことになるため省かれました</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>回転</translation>
    </message>
    <message>
        <source>Enter Angle:</source>
        <translation>角度:</translation>
    </message>
    <message>
        <source>Lower Left</source>
        <translation>左下</translation>
    </message>
    <message>
        <source>Upper Right</source>
        <translation>右上</translation>
    </message>
    <message>
        <source>Center</source>
        <translation>中央</translation>
    </message>
    <message>
        <source>Align Value</source>
        <translation>揃える値</translation>
    </message>
    <message>
        <source>Enter value:</source>
        <translation>値:</translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation>コピーを繰り返す</translation>
    </message>
    <message>
        <source>number repetitions</source>
        <translation>繰り返し回数</translation>
    </message>
    <message>
        <source>The last copies would lie outside the drawing area!</source>
        <translation>最後のコピーが描画領域の外に出ます。</translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation>セル参照がありません</translation>
    </message>
    <message>
        <source>Add Text</source>
        <translation>テキストを追加</translation>
    </message>
    <message>
        <source>Enter Text:</source>
        <translation>テキスト:</translation>
    </message>
    <message>
        <source>Box</source>
        <translation>ボックス</translation>
    </message>
    <message>
        <source>Polygon</source>
        <translation>ポリゴン</translation>
    </message>
    <message>
        <source>Path</source>
        <translation>パス</translation>
    </message>
    <message>
        <source>Text</source>
        <translation>テキスト</translation>
    </message>
    <message>
        <source>Printing %1 %</source>
        <translation>印刷中 %1 %</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>ファイル %1 に書き込めません。</translation>
    </message>
    <message>
        <source>The selection would lie outside the drawing area!</source>
        <translation>選択が描画領域の外に出ます。</translation>
    </message>
    <message>
        <source>Generate Set View Macro</source>
        <translation>ビューマクロを生成</translation>
    </message>
    <message>
        <source>The memory doesn&apos;t suffice: there is no way back.</source>
        <translation>メモリが足りないため、元に戻せません。</translation>
    </message>
    <message>
        <source>No layer with a thickness lies along this line.</source>
        <translation>この線に沿って厚さのあるレイヤはありません。</translation>
    </message>
    <message>
        <source>The layer of this shape is locked.</source>
        <translation>この図形のレイヤはロックされています。</translation>
    </message>
    <message>
        <source>Cellref</source>
        <translation>セル参照</translation>
    </message>
    <message>
        <source>CellrefArray</source>
        <translation>セル配列</translation>
    </message>
    <message>
        <source>Placed cells can&apos;t be stretched: they have the mean of both factors now.</source>
        <translation>配置されたセルは引き伸ばせないため、両方の倍率の平均になりました。</translation>
    </message>
    <message>
        <source>The cell would lie outside the drawing area!</source>
        <translation>セルが描画領域の外に出てしまいます!</translation>
    </message>
    <message>
        <source>no differences from %1</source>
        <translation>%1 との違いはありません</translation>
    </message>
    <message>
        <source>%1 elements only here, %2 only in %3</source>
        <translation>ここだけの要素 %1 個、%3 だけの要素 %2 個</translation>
    </message>
    <message>
        <source>Layers have other numbers here: %1.</source>
        <translation>レイヤーの番号がここでは異なります: %1</translation>
    </message>
    <message>
        <source>Renamed to make way for pasted cells: %1</source>
        <translation>貼り付けたセルのために名前を変えたセル: %1</translation>
    </message>
    <message>
        <source>Dropped. A double click or Return ends a shape.</source>
        <translation>破棄しました。ダブルクリックか Return で図形が完成します。</translation>
    </message>
    <message>
        <source>Nothing drawn: the points have no area.</source>
        <translation>何も描かれませんでした。これらの点には面積がありません。</translation>
    </message>
    <message>
        <source>This wire lies in the cell &quot;%1&quot;.</source>
        <translation>この配線はセル「%1」の中にあります。</translation>
    </message>
</context>
<context>
    <name>drawnCell</name>
    <message>
        <source>The file shows the cell %1.</source>
        <translation>ファイルの図はセル %1 です。</translation>
    </message>
</context>
<context>
    <name>drc</name>
    <message>
        <source>Design Rule Checker on cell </source>
        <translation>デザインルールチェック、セル </translation>
    </message>
    <message>
        <source>Choose layer to display drc violations:</source>
        <translation>DRC 違反を表示するレイヤ:</translation>
    </message>
    <message>
        <source>Design Rule Checker</source>
        <translation>デザインルールチェッカー</translation>
    </message>
    <message>
        <source>Choose noDRC-layer:</source>
        <translation>DRC 除外レイヤ:</translation>
    </message>
    <message>
        <source>Can not write the violation list: </source>
        <translation>違反リストを書き込めません: </translation>
    </message>
    <message>
        <source>A rule check is still running, abort it?</source>
        <translation>ルールチェックが実行中です。中止しますか?</translation>
    </message>
    <message>
        <source>DRC Min Size</source>
        <translation>DRC 最小サイズ</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>minimum size</source>
        <translation>最小サイズ</translation>
    </message>
    <message>
        <source>options</source>
        <translation>オプション</translation>
    </message>
    <message>
        <source>merge before check
(avoids error on joining elements)</source>
        <translation>検査前にマージ
(接する要素の誤報を防ぐ)</translation>
    </message>
    <message>
        <source>mark sharp angles as error</source>
        <translation>鋭角をエラーとする</translation>
    </message>
    <message>
        <source>DRC Overlapping Elements</source>
        <translation>DRC 重なった要素</translation>
    </message>
    <message>
        <source>overlapping elements</source>
        <translation>重なった要素</translation>
    </message>
    <message>
        <source>DRC Min Element Distance</source>
        <translation>DRC 要素の最小間隔</translation>
    </message>
    <message>
        <source>minimum distance</source>
        <translation>最小間隔</translation>
    </message>
    <message>
        <source>DRC Min Notches</source>
        <translation>DRC 最小ノッチ</translation>
    </message>
    <message>
        <source>minimum notch size</source>
        <translation>最小ノッチ</translation>
    </message>
    <message>
        <source>merge before check</source>
        <translation>検査前にマージ</translation>
    </message>
    <message>
        <source>mark slots as error</source>
        <translation>スロットをエラーとする</translation>
    </message>
    <message>
        <source>DRC No Holes</source>
        <translation>DRC 穴なし</translation>
    </message>
    <message>
        <source>no holes</source>
        <translation>穴なし</translation>
    </message>
    <message>
        <source>DRC Width Dependent Distance</source>
        <translation>DRC 幅に応じた間隔</translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation>幅と最小間隔</translation>
    </message>
    <message>
        <source>width</source>
        <translation>幅</translation>
    </message>
    <message>
        <source>distance</source>
        <translation>間隔</translation>
    </message>
    <message>
        <source>DRC Dimension</source>
        <translation>DRC 寸法</translation>
    </message>
    <message>
        <source>dimension</source>
        <translation>寸法</translation>
    </message>
    <message>
        <source>Width / Short Side</source>
        <translation>幅 / 短辺</translation>
    </message>
    <message>
        <source>Length / Long Side</source>
        <translation>長さ / 長辺</translation>
    </message>
    <message>
        <source>Minimum</source>
        <translation>最小</translation>
    </message>
    <message>
        <source>Maximum</source>
        <translation>最大</translation>
    </message>
    <message>
        <source>Exact</source>
        <translation>正確</translation>
    </message>
    <message>
        <source>DRC Area</source>
        <translation>DRC 面積</translation>
    </message>
    <message>
        <source>area</source>
        <translation>面積</translation>
    </message>
    <message>
        <source>DRC Angle</source>
        <translation>DRC 角度</translation>
    </message>
    <message>
        <source>angle</source>
        <translation>角度</translation>
    </message>
    <message>
        <source>90° angles</source>
        <translation>90° の角度</translation>
    </message>
    <message>
        <source>45° angles</source>
        <translation>45° の角度</translation>
    </message>
    <message>
        <source>acute angles bigger than</source>
        <translation>鋭角の下限</translation>
    </message>
    <message>
        <source>DRC Perimeter</source>
        <translation>DRC 周囲長</translation>
    </message>
    <message>
        <source>perimeter</source>
        <translation>周囲長</translation>
    </message>
    <message>
        <source>DRC Density</source>
        <translation>DRC 密度</translation>
    </message>
    <message>
        <source>density</source>
        <translation>密度</translation>
    </message>
    <message>
        <source>box size</source>
        <translation>窓のサイズ</translation>
    </message>
    <message>
        <source>DRC No Self-Intersection</source>
        <translation>DRC 自己交差なし</translation>
    </message>
    <message>
        <source>no self-intersection</source>
        <translation>自己交差なし</translation>
    </message>
    <message>
        <source>DRC Min Distance</source>
        <translation>DRC 最小間隔</translation>
    </message>
    <message>
        <source>layer 1</source>
        <translation>レイヤ 1</translation>
    </message>
    <message>
        <source>layer 2</source>
        <translation>レイヤ 2</translation>
    </message>
    <message>
        <source>mark off contact violations</source>
        <translation>ずれたコンタクトを表示</translation>
    </message>
    <message>
        <source>DRC Inside</source>
        <translation>DRC 内側</translation>
    </message>
    <message>
        <source>inside</source>
        <translation>内側</translation>
    </message>
    <message>
        <source>layer must be inside</source>
        <translation>内側にあるべきレイヤ</translation>
    </message>
    <message>
        <source>in Layer</source>
        <translation>レイヤの中</translation>
    </message>
    <message>
        <source>in Layer (alternative)</source>
        <translation>レイヤの中 (代替)</translation>
    </message>
    <message>
        <source>or complete outside</source>
        <translation>または完全に外</translation>
    </message>
    <message>
        <source>DRC Enclosure</source>
        <translation>DRC エンクロージャ</translation>
    </message>
    <message>
        <source>enclosure distance</source>
        <translation>エンクロージャ距離</translation>
    </message>
    <message>
        <source>DRC Min Overlap</source>
        <translation>DRC 最小オーバーラップ</translation>
    </message>
    <message>
        <source>overlap</source>
        <translation>オーバーラップ</translation>
    </message>
    <message>
        <source>DRC Overlap Distance</source>
        <translation>DRC オーバーラップ距離</translation>
    </message>
    <message>
        <source>overlap distance</source>
        <translation>オーバーラップ距離</translation>
    </message>
    <message>
        <source>DRC Layer Combination</source>
        <translation>DRC レイヤの組み合わせ</translation>
    </message>
    <message>
        <source>Layer 1</source>
        <translation>レイヤ 1</translation>
    </message>
    <message>
        <source>Layer 2</source>
        <translation>レイヤ 2</translation>
    </message>
    <message>
        <source>Layer 3</source>
        <translation>レイヤ 3</translation>
    </message>
    <message>
        <source>Layer 4</source>
        <translation>レイヤ 4</translation>
    </message>
    <message>
        <source>Layer 5</source>
        <translation>レイヤ 5</translation>
    </message>
    <message>
        <source>DRC On Grid</source>
        <translation>DRC グリッド</translation>
    </message>
    <message>
        <source>on grid</source>
        <translation>グリッド上</translation>
    </message>
    <message>
        <source>Only circle check on layer:</source>
        <translation>円のみか検査するレイヤ:</translation>
    </message>
    <message>
        <source>Only rectangle check on layer:</source>
        <translation>長方形のみか検査するレイヤ:</translation>
    </message>
    <message>
        <source>No zero width path check on layer:</source>
        <translation>幅 0 のパスを検査するレイヤ:</translation>
    </message>
    <message>
        <source>No element check on layer:</source>
        <translation>要素なしを検査するレイヤ:</translation>
    </message>
    <message>
        <source>No path check on layer:</source>
        <translation>パスなしを検査するレイヤ:</translation>
    </message>
    <message>
        <source>No box check on layer:</source>
        <translation>ボックスなしを検査するレイヤ:</translation>
    </message>
    <message>
        <source>No polygon check on layer:</source>
        <translation>ポリゴンなしを検査するレイヤ:</translation>
    </message>
    <message>
        <source>No text check on layer:</source>
        <translation>テキストなしを検査するレイヤ:</translation>
    </message>
    <message>
        <source>No circle check on layer:</source>
        <translation>円なしを検査するレイヤ:</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
    <message>
        <source>not used</source>
        <translation>未使用</translation>
    </message>
    <message>
        <source>The windows have to be at least one database unit wide.</source>
        <translation>ウィンドウの幅は1データベース単位以上でなければなりません。</translation>
    </message>
    <message>
        <source>The grid has to be at least one database unit.</source>
        <translation>グリッドは1データベース単位以上でなければなりません。</translation>
    </message>
    <message>
        <source>Minimum Size %1</source>
        <translation>最小サイズ %1</translation>
    </message>
    <message>
        <source>Overlapping Elements on Layer %1</source>
        <translation>重なった要素、レイヤ %1</translation>
    </message>
    <message>
        <source>Minimum Element Distance %1</source>
        <translation>要素の最小間隔 %1</translation>
    </message>
    <message>
        <source>Minimum Notches %1</source>
        <translation>最小ノッチ %1</translation>
    </message>
    <message>
        <source>No Holes %1</source>
        <translation>穴なし %1</translation>
    </message>
    <message>
        <source>Width Dependent Distance %1</source>
        <translation>幅に応じた間隔 %1</translation>
    </message>
    <message>
        <source>Minimum Dimension %1</source>
        <translation>最小寸法 %1</translation>
    </message>
    <message>
        <source>Maximum Dimension %1</source>
        <translation>最大寸法 %1</translation>
    </message>
    <message>
        <source>Exact Dimension %1</source>
        <translation>正確な寸法 %1</translation>
    </message>
    <message>
        <source>Minimum Area %1</source>
        <translation>最小面積 %1</translation>
    </message>
    <message>
        <source>Maximum Area %1</source>
        <translation>最大面積 %1</translation>
    </message>
    <message>
        <source>angle-90deg %1</source>
        <translation>90° の角度 %1</translation>
    </message>
    <message>
        <source>angle-45deg %1</source>
        <translation>45° の角度 %1</translation>
    </message>
    <message>
        <source>acute angle %1</source>
        <translation>鋭角 %1</translation>
    </message>
    <message>
        <source>Minimum Perimeter %1</source>
        <translation>最小周囲長 %1</translation>
    </message>
    <message>
        <source>Maximum Perimeter %1</source>
        <translation>最大周囲長 %1</translation>
    </message>
    <message>
        <source>Density %1</source>
        <translation>密度 %1</translation>
    </message>
    <message>
        <source>self-intersection on Layer %1</source>
        <translation>自己交差、レイヤ %1</translation>
    </message>
    <message>
        <source>Minimum Distance %1 and %2</source>
        <translation>最小間隔 %1 と %2</translation>
    </message>
    <message>
        <source>Maximum Distance %1 to %2</source>
        <translation>最大間隔 %1 から %2</translation>
    </message>
    <message>
        <source>Minimum Distance Or Overlap %1 and %2</source>
        <translation>最小間隔またはオーバーラップ %1 と %2</translation>
    </message>
    <message>
        <source>Inside %1 and %2[ / %3][ / %4]</source>
        <translation>内側 %1 と %2[ / %3][ / %4]</translation>
    </message>
    <message>
        <source>Minimum Enclosure %1 and %2</source>
        <translation>最小エンクロージャ %1 と %2</translation>
    </message>
    <message>
        <source>Minimum Overlap %1 and %2</source>
        <translation>最小オーバーラップ %1 と %2</translation>
    </message>
    <message>
        <source>Minimum Overlap Distance %1 and %2</source>
        <translation>最小オーバーラップ距離 %1 と %2</translation>
    </message>
    <message>
        <source>Layer Combination %1 %2[ %3][ %4][ %5]</source>
        <translation>レイヤの組み合わせ %1 %2[ %3][ %4][ %5]</translation>
    </message>
    <message>
        <source>On Grid %1</source>
        <translation>グリッド上 %1</translation>
    </message>
    <message>
        <source>only Circle on Layer %1</source>
        <translation>円のみ、レイヤ %1</translation>
    </message>
    <message>
        <source>only Rectangle on Layer %1</source>
        <translation>長方形のみ、レイヤ %1</translation>
    </message>
    <message>
        <source>0 width on Layer %1</source>
        <translation>幅 0 のパスなし、レイヤ %1</translation>
    </message>
    <message>
        <source>no Element on Layer %1</source>
        <translation>要素なし、レイヤ %1</translation>
    </message>
    <message>
        <source>no Path on Layer %1</source>
        <translation>パスなし、レイヤ %1</translation>
    </message>
    <message>
        <source>no Box on Layer %1</source>
        <translation>ボックスなし、レイヤ %1</translation>
    </message>
    <message>
        <source>no Polygon on Layer %1</source>
        <translation>ポリゴンなし、レイヤ %1</translation>
    </message>
    <message>
        <source>no Text on Layer %1</source>
        <translation>テキストなし、レイヤ %1</translation>
    </message>
    <message>
        <source>no Circle on Layer %1</source>
        <translation>円なし、レイヤ %1</translation>
    </message>
</context>
<context>
    <name>drcWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>フォーム</translation>
    </message>
    <message>
        <source>check area</source>
        <translation>検査範囲</translation>
    </message>
    <message>
        <source>complete cell</source>
        <translation>セル全体</translation>
    </message>
    <message>
        <source>defined region</source>
        <translation>定義した領域</translation>
    </message>
    <message>
        <source>current view</source>
        <translation>現在のビュー</translation>
    </message>
    <message>
        <source>illustration</source>
        <translation>表示方法</translation>
    </message>
    <message>
        <source>list</source>
        <translation>リスト</translation>
    </message>
    <message>
        <source>graphical</source>
        <translation>図</translation>
    </message>
    <message>
        <source>checks</source>
        <translation>検査</translation>
    </message>
    <message>
        <source>violations</source>
        <translation>違反</translation>
    </message>
</context>
<context>
    <name>dxf</name>
    <message>
        <source>missing y coordinate</source>
        <translation>y 座標がありません</translation>
    </message>
    <message>
        <source>Block Name expected.</source>
        <translation>ブロック名が必要です。</translation>
    </message>
    <message>
        <source>Name of Cellref expected.</source>
        <translation>セル参照の名前が必要です。</translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation>長さが範囲外です。</translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation>ファイルが途中で終わっています。</translation>
    </message>
    <message>
        <source>unused: </source>
        <translation>未使用: </translation>
    </message>
    <message>
        <source>open 3D files within the 3D viewer, all 3d shapes will be ignored</source>
        <translation>3D ファイルは 3D ビューで開いてください。3D 図形はすべて無視されます</translation>
    </message>
    <message>
        <source>unknown group</source>
        <translation>不明なグループ</translation>
    </message>
    <message>
        <source>Section Name missing.</source>
        <translation>セクション名がありません。</translation>
    </message>
    <message>
        <source>unknown section</source>
        <translation>不明なセクション</translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation>レイヤテーブルの外にレイヤがあります。</translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation>テーブル名が必要です。</translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation>レイヤ名が必要です。</translation>
    </message>
    <message>
        <source>Open of DXF-File</source>
        <translation>DXF ファイルを開く</translation>
    </message>
    <message>
        <source>Import of DXF-File</source>
        <translation>DXF ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with DXF-File</source>
        <translation>DXF ファイルで更新</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>配列がファイルには大きすぎるため、データが失われました。</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>セル参照が循環しているため保存できません</translation>
    </message>
    <message>
        <source>Save of DXF-File</source>
        <translation>DXF ファイルの保存</translation>
    </message>
    <message>
        <source>Binary DXF files can not be loaded, only those in text form.</source>
        <translation>バイナリ形式のDXFファイルは読み込めません。テキスト形式のみ対応しています。</translation>
    </message>
    <message>
        <source>A block is inserted on too many layers: it has the first one everywhere.</source>
        <translation>ブロックが多すぎるレイヤに挿入されています。すべて最初のレイヤになります。</translation>
    </message>
    <message>
        <source>The drawing says %1, but was read in %2: %3 x %4 µm.</source>
        <translation>図面の単位は %1 ですが、%2 として読み込みました: %3 x %4 µm。</translation>
    </message>
    <message>
        <source>The width of polyline(s) changes. They were read with one width.</source>
        <translation>ポリラインの幅が途中で変わっています。一定の幅で読み込みました。</translation>
    </message>
    <message>
        <source>Codes for signs, fonts and lines stay in the text(s) as they are.</source>
        <translation>記号、フォント、改行を表すコードは、そのままテキストに残ります。</translation>
    </message>
    <message>
        <source>Shape(s) with impossible values can&apos;t be read.</source>
        <translation>値が不正な図形は読み込めません。</translation>
    </message>
</context>
<context>
    <name>dxf3d</name>
    <message>
        <source>Open of DXF-File (3D)</source>
        <translation>DXF ファイル (3D) を開く</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Unexpected end of file.</source>
        <translation>ファイルが途中で終わっています。</translation>
    </message>
    <message>
        <source>Table Name expected.</source>
        <translation>テーブル名が必要です。</translation>
    </message>
    <message>
        <source>Layer outside layertable.</source>
        <translation>レイヤテーブルの外にレイヤがあります。</translation>
    </message>
    <message>
        <source>Layer Name expected.</source>
        <translation>レイヤ名が必要です。</translation>
    </message>
    <message>
        <source>Save of DXF-File (3D)</source>
        <translation>DXF ファイル (3D) の保存</translation>
    </message>
    <message>
        <source>The export was ended.</source>
        <translation>エクスポートは中止されました。</translation>
    </message>
    <message>
        <source>There is nothing to export. The file stays as it was.</source>
        <translation>書き出すものがありません。ファイルは元のままです。</translation>
    </message>
</context>
<context>
    <name>edif</name>
    <message>
        <source>Save of MWX-File</source>
        <translation>MWX ファイルの保存</translation>
    </message>
    <message>
        <source>EDIF support is still under development, please report any problem!</source>
        <translation>EDIF への対応は開発中です。問題があればお知らせください。</translation>
    </message>
    <message>
        <source>sheet component not stored</source>
        <translation>シートのコンポーネントは保存されません</translation>
    </message>
    <message>
        <source>Not a edif file!</source>
        <translation>EDIF ファイルではありません。</translation>
    </message>
    <message>
        <source>Only edif version 2 is supported!</source>
        <translation>EDIF バージョン 2 のみ対応しています。</translation>
    </message>
    <message>
        <source>Only edif level 0 is supported!</source>
        <translation>EDIF レベル 0 のみ対応しています。</translation>
    </message>
    <message>
        <source>Open of EDIF-File</source>
        <translation>EDIF ファイルを開く</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation>ファイルに回路図がありません。</translation>
    </message>
    <message>
        <source>bus port not stored</source>
        <translation>バスポートは保存されません</translation>
    </message>
    <message>
        <source>shape without points not stored</source>
        <translation>点のない図形は保存されません</translation>
    </message>
</context>
<context>
    <name>editComponentDialog</name>
    <message>
        <source>Edit Component</source>
        <translation>コンポーネントを編集</translation>
    </message>
    <message>
        <source>General</source>
        <translation>全般</translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation>パラメータ</translation>
    </message>
    <message>
        <source>Symbol</source>
        <translation>シンボル</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>抽出</translation>
    </message>
    <message>
        <source>Netlist/Model</source>
        <translation>ネットリスト/モデル</translation>
    </message>
    <message>
        <source>component</source>
        <translation>コンポーネント</translation>
    </message>
    <message>
        <source>name</source>
        <translation>名前</translation>
    </message>
    <message>
        <source>name of the component</source>
        <translation>コンポーネントの名前</translation>
    </message>
    <message>
        <source>prefix</source>
        <translation>接頭辞</translation>
    </message>
    <message>
        <source>prefix of the devicename</source>
        <translation>デバイス名の接頭辞</translation>
    </message>
    <message>
        <source>library</source>
        <translation>ライブラリ</translation>
    </message>
    <message>
        <source>library file name</source>
        <translation>ライブラリファイル</translation>
    </message>
    <message>
        <source>description</source>
        <translation>説明</translation>
    </message>
    <message>
        <source>description for information only</source>
        <translation>参考用の説明</translation>
    </message>
    <message>
        <source>parameter</source>
        <translation>パラメータ</translation>
    </message>
    <message>
        <source>type</source>
        <translation>型</translation>
    </message>
    <message>
        <source>default value</source>
        <translation>既定値</translation>
    </message>
    <message>
        <source>list values</source>
        <translation>リストの値</translation>
    </message>
    <message>
        <source>options</source>
        <translation>オプション</translation>
    </message>
    <message>
        <source>supported option:
info, callback,unit,edit,display,parse,parseAsNum</source>
        <translation>使えるオプション:
info, callback,unit,edit,display,parse,parseAsNum</translation>
    </message>
    <message>
        <source>set new symbol</source>
        <translation>新しいシンボルを設定</translation>
    </message>
    <message>
        <source>select the symbol</source>
        <translation>シンボルを選ぶ</translation>
    </message>
    <message>
        <source>old symbol</source>
        <translation>以前のシンボル</translation>
    </message>
    <message>
        <source>label</source>
        <translation>ラベル</translation>
    </message>
    <message>
        <source>label display next to this component</source>
        <translation>コンポーネントの横に表示するラベル</translation>
    </message>
    <message>
        <source>position of the label</source>
        <translation>ラベルの位置</translation>
    </message>
    <message>
        <source>label position</source>
        <translation>ラベルの位置</translation>
    </message>
    <message>
        <source>normal 0°</source>
        <translation>通常 0°</translation>
    </message>
    <message>
        <source>normal 90°</source>
        <translation>通常 90°</translation>
    </message>
    <message>
        <source>normal 180°</source>
        <translation>通常 180°</translation>
    </message>
    <message>
        <source>normal 270°</source>
        <translation>通常 270°</translation>
    </message>
    <message>
        <source>mirror 0°</source>
        <translation>反転 0°</translation>
    </message>
    <message>
        <source>mirror 90°</source>
        <translation>反転 90°</translation>
    </message>
    <message>
        <source>mirror 180°</source>
        <translation>反転 180°</translation>
    </message>
    <message>
        <source>mirror 270°</source>
        <translation>反転 270°</translation>
    </message>
    <message>
        <source>center origin</source>
        <translation>原点を中央へ</translation>
    </message>
    <message>
        <source>edit</source>
        <translation>編集</translation>
    </message>
    <message>
        <source>cell</source>
        <translation>セル</translation>
    </message>
    <message>
        <source>a existing cell will be used for the layout</source>
        <translation>既存のセルをレイアウトに使う</translation>
    </message>
    <message>
        <source>macro</source>
        <translation>マクロ</translation>
    </message>
    <message>
        <source>a macro will create the required layout</source>
        <translation>マクロがレイアウトを作る</translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation>OpenAccess</translation>
    </message>
    <message>
        <source>package</source>
        <translation>パッケージ</translation>
    </message>
    <message>
        <source>a existing cell is used for layout, devicename and pinnames are set</source>
        <translation>既存のセルをレイアウトに使い、デバイス名とピン名を設定する</translation>
    </message>
    <message>
        <source>ignore</source>
        <translation>無視</translation>
    </message>
    <message>
        <source>component will be ignore in the layout</source>
        <translation>レイアウトではコンポーネントを無視する</translation>
    </message>
    <message>
        <source>extended</source>
        <translation>拡張</translation>
    </message>
    <message>
        <source>file name</source>
        <translation>ファイル名</translation>
    </message>
    <message>
        <source>filename of layout or macro</source>
        <translation>レイアウトまたはマクロのファイル名</translation>
    </message>
    <message>
        <source>choose file</source>
        <translation>ファイルを選ぶ</translation>
    </message>
    <message>
        <source>cell name</source>
        <translation>セル名</translation>
    </message>
    <message>
        <source>cellname</source>
        <translation>セル名</translation>
    </message>
    <message>
        <source>pin info</source>
        <translation>ピン情報</translation>
    </message>
    <message>
        <source>razive information to this component</source>
        <translation>このコンポーネントの Razive 情報</translation>
    </message>
    <message>
        <source>extraction method</source>
        <translation>抽出方法</translation>
    </message>
    <message>
        <source>don&apos;t extract from layout</source>
        <translation>レイアウトから抽出しない</translation>
    </message>
    <message>
        <source>extraction parameter</source>
        <translation>抽出パラメータ</translation>
    </message>
    <message>
        <source>device parameter</source>
        <translation>デバイスパラメータ</translation>
    </message>
    <message>
        <source>netlist format</source>
        <translation>ネットリスト形式</translation>
    </message>
    <message>
        <source>model</source>
        <translation>モデル</translation>
    </message>
    <message>
        <source>model information, will only added once to the netlist</source>
        <translation>モデル情報、ネットリストに一度だけ加わる</translation>
    </message>
    <message>
        <source>netlist</source>
        <translation>ネットリスト</translation>
    </message>
    <message>
        <source>netlist information, will be added one time for each component</source>
        <translation>ネットリスト情報、コンポーネントごとに加わる</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>ヘルプ</translation>
    </message>
</context>
<context>
    <name>editComponent_</name>
    <message>
        <source>Library not valid!</source>
        <translation>ライブラリが正しくありません。</translation>
    </message>
    <message>
        <source>The library has a component of this name already. Replace it?</source>
        <translation>この名前のコンポーネントがライブラリにあります。置き換えますか?</translation>
    </message>
    <message>
        <source>The component &quot;%1&quot; had this name before. Schematics saved at that time will place this one instead. Use the name?</source>
        <translation>コンポーネント「%1」は以前この名前でした。当時保存された回路図には、代わりにこのコンポーネントが配置されます。この名前を使用しますか?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>はい</translation>
    </message>
    <message>
        <source>No</source>
        <translation>いいえ</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Do you want to delete Maskwerk modifications
and restore the original component?</source>
        <translation>Maskwerk の変更を削除して
元のコンポーネントに戻しますか?</translation>
    </message>
    <message>
        <source>Do you want to delete this component?</source>
        <translation>このコンポーネントを削除しますか?</translation>
    </message>
    <message>
        <source>An open schematic uses it. When that is opened again, its devices will not be found.</source>
        <translation>開いている回路図がこれを使用しています。次に開いたとき、そのデバイスは見つからなくなります。</translation>
    </message>
    <message>
        <source>Component Library</source>
        <translation>コンポーネントライブラリ</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>すべてのファイル</translation>
    </message>
    <message>
        <source>Add Model/Netlist</source>
        <translation>モデル/ネットリストを追加</translation>
    </message>
    <message>
        <source>Enter Model/Netlist Name:</source>
        <translation>モデル/ネットリストの名前:</translation>
    </message>
    <message>
        <source>lib name</source>
        <translation>ライブラリ名</translation>
    </message>
    <message>
        <source>file name</source>
        <translation>ファイル名</translation>
    </message>
    <message>
        <source>view name</source>
        <translation>ビュー名</translation>
    </message>
    <message>
        <source>pin info</source>
        <translation>ピン情報</translation>
    </message>
    <message>
        <source>Select Macro</source>
        <translation>マクロを選ぶ</translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation>Maskwerk マクロ</translation>
    </message>
    <message>
        <source>imported Symbol</source>
        <translation>インポートしたシンボル</translation>
    </message>
    <message>
        <source>Only a part of the component could be read. Storing it would lose the rest.</source>
        <translation>コンポーネントの一部しか読み込めませんでした。保存すると残りが失われます。</translation>
    </message>
    <message>
        <source>- please choose -</source>
        <translation>- 選択してください -</translation>
    </message>
    <message>
        <source>The component needs a name.</source>
        <translation>コンポーネントには名前が必要です。</translation>
    </message>
    <message>
        <source>The library is read-only. To keep the component, choose a library of your own.</source>
        <translation>ライブラリは読み取り専用です。コンポーネントを残すには、自分のライブラリを選んでください。</translation>
    </message>
    <message>
        <source>Until then, the changes are lost when the program ends.</source>
        <translation>それまでは、プログラムを終了すると変更は失われます。</translation>
    </message>
    <message>
        <source>This component came with a file. In a library of yours it runs macros, which can do whatever you can do:
%1
Keep them?</source>
        <translation>このコンポーネントはファイルに付属していたものです。あなたのライブラリでは、あなたと同じ権限でマクロを実行します:
%1
残しますか？</translation>
    </message>
    <message>
        <source>Replace the component &quot;%1&quot; by &quot;%2&quot;, also where it is placed? &quot;New Component&quot; keeps both.</source>
        <translation>コンポーネント「%1」を、配置済みの場所も含めて「%2」に置き換えますか？「新規コンポーネント」なら両方が残ります。</translation>
    </message>
</context>
<context>
    <name>editParameterDialog</name>
    <message>
        <source>parameter edit</source>
        <translation>パラメータを編集</translation>
    </message>
    <message>
        <source>show hidden parameters</source>
        <translation>隠しパラメータを表示</translation>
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
        <translation>テクノロジレイヤ</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>Layer Type</source>
        <translation>レイヤの種類</translation>
    </message>
    <message>
        <source>Via</source>
        <translation>ビア</translation>
    </message>
    <message>
        <source>Conductor</source>
        <translation>導体</translation>
    </message>
    <message>
        <source>square via</source>
        <translation>正方形のビア</translation>
    </message>
    <message>
        <source>square / round</source>
        <translation>正方形 / 円</translation>
    </message>
    <message>
        <source>round via</source>
        <translation>円形のビア</translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation>グローバルビア
(全レイヤを接続、
d は無視)</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
    <message>
        <source>same level as</source>
        <translation>同じレベルのレイヤー</translation>
    </message>
    <message>
        <source>For layers with the labels or pins of a conductor: they belong to it, and vias reach it as before.</source>
        <translation>導体のラベルやピンのレイヤー用です。これらはその導体の一部になり、ビアはこれまでどおり導体に届きます。</translation>
    </message>
</context>
<context>
    <name>electromask</name>
    <message>
        <source>use ascii encoding</source>
        <translation>ASCII エンコーディングを使う</translation>
    </message>
    <message>
        <source>Lengths are rounded to whole micrometres, angles to tenths of a degree.</source>
        <translation>長さは整数のマイクロメートルに、角度は 0.1 度に丸められます。</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>Open of Electromask-File</source>
        <translation>Electromask ファイルを開く</translation>
    </message>
    <message>
        <source>Import of Electromask-File</source>
        <translation>Electromask ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with Electromask-File</source>
        <translation>Electromask ファイルで更新</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>ファイルを開けません: %1</translation>
    </message>
    <message>
        <source>layer information cannot be stored</source>
        <translation>レイヤの情報は保存できません</translation>
    </message>
    <message>
        <source>non rectangular shape ignored</source>
        <translation>長方形でない図形を無視しました</translation>
    </message>
    <message>
        <source>Shape(s) smaller than half a micrometre got the size 0.</source>
        <translation>0.5 マイクロメートル未満の図形はサイズ 0 になりました。</translation>
    </message>
    <message>
        <source>Save of Electromask-File</source>
        <translation>Electromask ファイルの保存</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
</context>
<context>
    <name>eps</name>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>配列がファイルには大きすぎるため、データが失われました。</translation>
    </message>
    <message>
        <source>arrays with more than 1500 elements may cause problems with some tools</source>
        <translation>1500 個を超える要素の配列は、一部のツールで問題になることがあります</translation>
    </message>
    <message>
        <source>The picture has %1 x %2 mm only. Setup &gt; Fileformat &gt; (E)PS can scale it.</source>
        <translation>画像は %1 x %2 mm しかありません。設定 &gt; ファイル形式 &gt; (E)PS で拡大できます。</translation>
    </message>
    <message>
        <source>Save of PostScript-File</source>
        <translation>PostScript ファイルの保存</translation>
    </message>
    <message>
        <source>Save of EPS-File</source>
        <translation>EPS ファイルの保存</translation>
    </message>
    <message>
        <source>Open of EPS-File</source>
        <translation>EPS ファイルを開く</translation>
    </message>
    <message>
        <source>Import of EPS-File</source>
        <translation>EPS ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with EPS-File</source>
        <translation>EPS ファイルで更新</translation>
    </message>
    <message>
        <source>EPS/PS file can not be loaded!</source>
        <translation>EPS/PS ファイルは読み込めません。</translation>
    </message>
</context>
<context>
    <name>errorreport</name>
    <message>
        <source>with fatal errors</source>
        <translation>(致命的なエラーあり)</translation>
    </message>
    <message>
        <source>with errors</source>
        <translation>(エラーあり)</translation>
    </message>
    <message>
        <source>with strong warnings</source>
        <translation>(重大な警告あり)</translation>
    </message>
    <message>
        <source>with warnings</source>
        <translation>(警告あり)</translation>
    </message>
    <message>
        <source>with informations</source>
        <translation>(お知らせあり)</translation>
    </message>
    <message>
        <source>Fatal errors:</source>
        <translation>致命的なエラー:</translation>
    </message>
    <message>
        <source>Errors:</source>
        <translation>エラー:</translation>
    </message>
    <message>
        <source>Strong warnings:</source>
        <translation>重大な警告:</translation>
    </message>
    <message>
        <source>Warnings:</source>
        <translation>警告:</translation>
    </message>
    <message>
        <source>Informations:</source>
        <translation>お知らせ:</translation>
    </message>
    <message>
        <source>Aborted. </source>
        <translation>中止しました。</translation>
    </message>
    <message>
        <source>File cannot be created.</source>
        <translation>ファイルを作成できません。</translation>
    </message>
    <message>
        <source>Unknown problem with File.</source>
        <translation>ファイルに不明な問題があります。</translation>
    </message>
    <message>
        <source>File is not writable.</source>
        <translation>ファイルに書き込めません。</translation>
    </message>
    <message>
        <source>File does not exist.</source>
        <translation>ファイルが存在しません。</translation>
    </message>
    <message>
        <source>Cannot open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>File is not a valid File.</source>
        <translation>有効なファイルではありません。</translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation>中止しています。</translation>
    </message>
</context>
<context>
    <name>extractionModule</name>
    <message>
        <source>Air</source>
        <translation>空気</translation>
    </message>
    <message>
        <source>Add the selected shapes as conductors first.</source>
        <translation>先に選択した図形を導体として追加してください。</translation>
    </message>
    <message>
        <source>component not found</source>
        <translation>コンポーネントが見つかりません</translation>
    </message>
    <message>
        <source>no extraction info for component</source>
        <translation>抽出情報のないコンポーネント</translation>
    </message>
    <message>
        <source>unknown extraction method</source>
        <translation>不明な抽出方法</translation>
    </message>
    <message>
        <source>The netlist tool is busy. Please try again.</source>
        <translation>ネットリストツールは使用中です。もう一度お試しください。</translation>
    </message>
    <message>
        <source>Devices may be missing: a part of the layers could not be combined.</source>
        <translation>デバイスが欠けている可能性があります: レイヤの一部を組み合わせられませんでした。</translation>
    </message>
    <message>
        <source>Devices may be missing: a resistor is too fine for its size.</source>
        <translation>デバイスが不足している可能性があります: 大きさに対して細かすぎる抵抗があります。</translation>
    </message>
    <message>
        <source>Devices may be missing: contacts lie on no technology layer.</source>
        <translation>デバイスが不足している可能性があります: テクノロジレイヤにないコンタクトがあります。</translation>
    </message>
    <message>
        <source>The shape has strips or gaps that are too fine for its size.</source>
        <translation>図形の大きさに対して細かすぎる帯または隙間があります。</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>抽出</translation>
    </message>
    <message>
        <source>Gold</source>
        <translation>金</translation>
    </message>
    <message>
        <source>Silver</source>
        <translation>銀</translation>
    </message>
    <message>
        <source>Copper</source>
        <translation>銅</translation>
    </message>
    <message>
        <source>Aluminium</source>
        <translation>アルミニウム</translation>
    </message>
    <message>
        <source>Tungsten</source>
        <translation>タングステン</translation>
    </message>
    <message>
        <source>Choose a shape and its two contacts first.</source>
        <translation>先に図形と二つのコンタクトを選んでください。</translation>
    </message>
    <message>
        <source>The result is wrong: the elements are too large for the gaps. Choose a finer calculation.</source>
        <translation>結果は正しくありません。要素が間隔に対して大きすぎます。より細かい計算を選択してください。</translation>
    </message>
    <message>
        <source>There is no result: conductors touch, or the elements are too large for the gaps.</source>
        <translation>結果はありません。導体が接触しているか、要素が間隔に対して大きすぎます。</translation>
    </message>
    <message>
        <source>The devices lack a pin: the component has no port &quot;%1&quot;.</source>
        <translation>デバイスのピンが不足しています。コンポーネントにポート &quot;%1&quot; がありません。</translation>
    </message>
    <message>
        <source>The devices lack a value: the component has no parameter &quot;%1&quot;.</source>
        <translation>デバイスの値が不足しています。コンポーネントにパラメータ &quot;%1&quot; がありません。</translation>
    </message>
    <message>
        <source>No device was found: there is no layer &quot;%1&quot;.</source>
        <translation>デバイスが見つかりません。レイヤー &quot;%1&quot; がありません。</translation>
    </message>
    <message>
        <source>No device was found.</source>
        <translation>デバイスが見つかりません。</translation>
    </message>
    <message>
        <source>Devices may be missing: a gate has a bend or a branch.</source>
        <translation>デバイスが不足している可能性があります。ゲートに曲がりまたは分岐があります。</translation>
    </message>
    <message>
        <source>The devices have an open pin: the method doesn&apos;t connect &quot;%1&quot;.</source>
        <translation>デバイスに未接続のピンがあります。この方法では &quot;%1&quot; は接続されません。</translation>
    </message>
    <message>
        <source>%1 devices of this kind were placed before.</source>
        <translation>この種類のデバイス %1 個はすでに配置されていました。</translation>
    </message>
    <message>
        <source>1 device of this kind was placed before.</source>
        <translation>この種類のデバイス 1 個はすでに配置されていました。</translation>
    </message>
    <message>
        <source>The cell %1 has its own devices of this kind: those of %2 count.</source>
        <translation>セル %1 にはこの種類のデバイスがあります。%2 のものが有効です。</translation>
    </message>
    <message>
        <source>Earlier devices deleted: %1.</source>
        <translation>以前のデバイスを削除しました: %1。</translation>
    </message>
    <message>
        <source>Not found again, but still there: %1.</source>
        <translation>今回は見つかりませんでしたが、残してあります: %1。</translation>
    </message>
    <message>
        <source>Devices may be missing: the layer &quot;%1&quot; is a conductor, and joins contacts.</source>
        <translation>デバイスが不足している可能性があります: レイヤ &quot;%1&quot; は導体で、コンタクトどうしをつないでいます。</translation>
    </message>
    <message>
        <source>Only paths are wires: the other shapes on the layer %1 are taken for vias.</source>
        <translation>配線になるのはパスだけです。レイヤ %1 の他の図形はビアとして扱います。</translation>
    </message>
    <message>
        <source>extract again, the layout has other devices now: %1</source>
        <translation>もう一度抽出してください。レイアウトのデバイスが変わっています: %1</translation>
    </message>
    <message>
        <source>shapes of different cells make other devices: %1 (extract in %2)</source>
        <translation>異なるセルの図形が別のデバイスを作っています: %1 (%2 で抽出してください)</translation>
    </message>
    <message>
        <source>other shapes change placed devices: %1</source>
        <translation>周りの図形が配置済みのデバイスを変えています: %1</translation>
    </message>
    <message>
        <source>placed devices make no transistor, check wells and diffusion: %1</source>
        <translation>配置済みのデバイスがトランジスターになっていません。ウェルと拡散を確認してください: %1</translation>
    </message>
    <message>
        <source>(Transistors without a device, which conduct nothing: %1)</source>
        <translation>(デバイスのない、何も導通しないトランジスタ: %1)</translation>
    </message>
    <message>
        <source>Devices not searched for again: there is no layer &quot;%1&quot;</source>
        <translation>デバイスを再検索していません。レイヤー &quot;%1&quot; がありません</translation>
    </message>
    <message>
        <source>Devices not searched for again: there is no extraction method for %1</source>
        <translation>デバイスを再検索していません。%1 の抽出方法がありません</translation>
    </message>
</context>
<context>
    <name>extractionWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>フォーム</translation>
    </message>
    <message>
        <source>Resistance</source>
        <translation>抵抗</translation>
    </message>
    <message>
        <source>shape</source>
        <translation>図形</translation>
    </message>
    <message>
        <source>material</source>
        <translation>材料</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>厚さ</translation>
    </message>
    <message>
        <source>calculation</source>
        <translation>計算</translation>
    </message>
    <message>
        <source>coarse</source>
        <translation>粗い</translation>
    </message>
    <message>
        <source>fine</source>
        <translation>細かい</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>ヘルプ</translation>
    </message>
    <message>
        <source>resistance</source>
        <translation>抵抗</translation>
    </message>
    <message>
        <source>Capacitance</source>
        <translation>容量</translation>
    </message>
    <message>
        <source>conductors</source>
        <translation>導体</translation>
    </message>
    <message>
        <source>elements</source>
        <translation>要素</translation>
    </message>
    <message>
        <source>discretization</source>
        <translation>分割</translation>
    </message>
    <message>
        <source>method</source>
        <translation>方法</translation>
    </message>
    <message>
        <source>capacitance in</source>
        <translation>容量の単位</translation>
    </message>
    <message>
        <source>Inductance</source>
        <translation>インダクタンス</translation>
    </message>
    <message>
        <source>frequency</source>
        <translation>周波数</translation>
    </message>
    <message>
        <source>segments</source>
        <translation>セグメント</translation>
    </message>
    <message>
        <source>inductance in</source>
        <translation>インダクタンスの単位</translation>
    </message>
    <message>
        <source>(coupling factor has no unit)</source>
        <translation>(結合係数に単位はありません)</translation>
    </message>
    <message>
        <source>Devices</source>
        <translation>デバイス</translation>
    </message>
    <message>
        <source>tools</source>
        <translation>ツール</translation>
    </message>
</context>
<context>
    <name>fileFailure</name>
    <message>
        <source>The memory is full.</source>
        <translation>メモリが足りません。</translation>
    </message>
</context>
<context>
    <name>fileSet</name>
    <message>
        <source>%1 other file(s) are replaced already.</source>
        <translation>他の %1 個のファイルはすでに置き換えられました。</translation>
    </message>
    <message>
        <source>Outdated file(s) of an earlier save</source>
        <translation>以前の保存で作られた古いファイル</translation>
    </message>
</context>
<context>
    <name>fileWrite</name>
    <message>
        <source>zlib compression init error %1</source>
        <translation>zlib 圧縮の初期化エラー %1</translation>
    </message>
    <message>
        <source>zlib compression error %1</source>
        <translation>zlib 圧縮エラー %1</translation>
    </message>
</context>
<context>
    <name>filedialog</name>
    <message>
        <source>supported Formats</source>
        <translation>対応形式</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>すべてのファイル</translation>
    </message>
    <message>
        <source>Open</source>
        <translation>開く</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>保存</translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation>%1 は既にあります。
置き換えますか?</translation>
    </message>
    <message>
        <source>This is no picture format: %1</source>
        <translation>画像の形式ではありません: %1</translation>
    </message>
</context>
<context>
    <name>fileformatPage</name>
    <message>
        <source>Save regular polygon with more than 8 points as circle.</source>
        <translation>8 点を超える正多角形を円として保存する。</translation>
    </message>
    <message>
        <source>Add top cell reference at global scope</source>
        <translation>最上位セルの参照をグローバルに追加</translation>
    </message>
    <message>
        <source>DXF units</source>
        <translation>DXF の単位</translation>
    </message>
    <message>
        <source>end of line</source>
        <translation>改行</translation>
    </message>
    <message>
        <source>scaling</source>
        <translation>倍率</translation>
    </message>
    <message>
        <source>maximal number of points for polygon and path elements</source>
        <translation>ポリゴンとパスの最大点数</translation>
    </message>
    <message>
        <source>multi xy records for unlimited points per polygon (not part of GDS standard). 
If false, polygons are split.</source>
        <translation>点数に制限のないポリゴンを複数の XY レコードで保存 (GDS 規格外)。
しない場合、ポリゴンは分割されます。</translation>
    </message>
    <message>
        <source>store layer names (not part of GDS standard)</source>
        <translation>レイヤ名を保存 (GDS 規格外)</translation>
    </message>
    <message>
        <source>Pad saved files to a length of N*2048 
(required for some tape storages)</source>
        <translation>保存するファイルを N*2048 の長さに揃える
(一部のテープ装置に必要)</translation>
    </message>
    <message>
        <source>box elements are saved as polygons</source>
        <translation>ボックスをポリゴンとして保存</translation>
    </message>
    <message>
        <source>path elements are saved as polygons</source>
        <translation>パスをポリゴンとして保存</translation>
    </message>
    <message>
        <source>text elements are saved as polygons</source>
        <translation>テキストをポリゴンとして保存</translation>
    </message>
    <message>
        <source>size for scale independent text (0 to ignore)</source>
        <translation>縮尺によらないテキストのサイズ (0 で無視)</translation>
    </message>
    <message>
        <source>map layer on open/save</source>
        <translation>読み込みと保存でレイヤを割り当てる</translation>
    </message>
    <message>
        <source>Layer Manager</source>
        <translation>レイヤマネージャ</translation>
    </message>
    <message>
        <source>auto map layer/datatype</source>
        <translation>レイヤ/データタイプを自動で割り当てる</translation>
    </message>
    <message>
        <source>only save enabled layers</source>
        <translation>有効なレイヤだけを保存</translation>
    </message>
    <message>
        <source>validate stored files and calculate checksum</source>
        <translation>保存したファイルを検証し、チェックサムを計算</translation>
    </message>
    <message>
        <source>add bounding box of library cells to layer</source>
        <translation>ライブラリセルの外枠をレイヤに追加</translation>
    </message>
    <message>
        <source>Save: use Ctrapezoids</source>
        <translation>保存: Ctrapezoid を使う</translation>
    </message>
    <message>
        <source>Save: use Trapezoids</source>
        <translation>保存: Trapezoid を使う</translation>
    </message>
    <message>
        <source>Save: use Compressed Blocks</source>
        <translation>保存: 圧縮ブロックを使う</translation>
    </message>
    <message>
        <source>oa</source>
        <translation>oa</translation>
    </message>
    <message>
        <source>plug in</source>
        <translation>プラグイン</translation>
    </message>
    <message>
        <source>Changes will take effect after a restart!</source>
        <translation>変更は再起動後に有効になります。</translation>
    </message>
    <message>
        <source>tools</source>
        <translation>ツール</translation>
    </message>
    <message>
        <source>pixel</source>
        <translation>ピクセル</translation>
    </message>
    <message>
        <source>setup for all pixel formats like png, gif, jpg, ...</source>
        <translation>png, gif, jpg などすべてのピクセル形式の設定</translation>
    </message>
    <message>
        <source>size per pixel/resolution</source>
        <translation>ピクセルサイズ/解像度</translation>
    </message>
    <message>
        <source>use userunits</source>
        <translation>ユーザー単位を使う</translation>
    </message>
    <message>
        <source>read from file</source>
        <translation>ファイルから読む</translation>
    </message>
    <message>
        <source>pixel per meter</source>
        <translation>ピクセル/メートル</translation>
    </message>
    <message>
        <source>DPI</source>
        <translation>DPI</translation>
    </message>
    <message>
        <source>method</source>
        <translation>方法</translation>
    </message>
    <message>
        <source>map colors to layers</source>
        <translation>色をレイヤに割り当て</translation>
    </message>
    <message>
        <source>grey scale with dithering</source>
        <translation>ディザ付きグレースケール</translation>
    </message>
    <message>
        <source>method parameter</source>
        <translation>方法のパラメータ</translation>
    </message>
    <message>
        <source>optimize layer colors, starting with layer</source>
        <translation>レイヤの色を最適化、最初のレイヤ</translation>
    </message>
    <message>
        <source>color resolution</source>
        <translation>色の解像度</translation>
    </message>
    <message>
        <source>bit (lower values will result in a better performance)</source>
        <translation>ビット (小さいほど速い)</translation>
    </message>
    <message>
        <source>minimum shape size relative to pixel size</source>
        <translation>ピクセルに対する図形の最小サイズ</translation>
    </message>
    <message>
        <source>number of size steps</source>
        <translation>サイズの段階数</translation>
    </message>
    <message>
        <source>shapes for white</source>
        <translation>白の図形</translation>
    </message>
    <message>
        <source>shapes for black</source>
        <translation>黒の図形</translation>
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
        <translation>詳細...</translation>
    </message>
    <message>
        <source>Lambda</source>
        <translation>ラムダ</translation>
    </message>
    <message>
        <source>field delimiter:</source>
        <translation>区切り文字:</translation>
    </message>
    <message>
        <source>database units for load/save</source>
        <translation>読み込み/保存のデータベース単位</translation>
    </message>
    <message>
        <source>Lambda in µm</source>
        <translation>ラムダ (µm)</translation>
    </message>
    <message>
        <source>Also in the open design, when it is saved. Undo brings them back.</source>
        <translation>保存すると、開いている設計でも変わります。元に戻すと戻ります。</translation>
    </message>
</context>
<context>
    <name>filegeneral</name>
    <message>
        <source>%1 shapes left out that cover next to nothing.</source>
        <translation>ほとんど何も覆わない図形を%1個省きました。</translation>
    </message>
    <message>
        <source>Save of Maskwerk-Bundle</source>
        <translation>Maskwerk バンドルの保存</translation>
    </message>
    <message>
        <source>Shapes were rounded to %1 nm, the unit of this design.</source>
        <translation>図形は、このデザインの単位である %1 nm に丸められました。</translation>
    </message>
    <message>
        <source>The bundle could not be written. The layout is in %1</source>
        <translation>バンドルを書き込めませんでした。レイアウトは %1 にあります</translation>
    </message>
    <message>
        <source>Load of Maskwerk-Bundle</source>
        <translation>Maskwerk バンドルの読み込み</translation>
    </message>
    <message>
        <source>File cannot be loaded. No valid macro!</source>
        <translation>ファイルを読み込めません。有効なマクロではありません。</translation>
    </message>
    <message>
        <source>Generate Dump Macro</source>
        <translation>ダンプマクロを生成</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Cellref(s) can not be resolved. Empty cell added.</source>
        <translation>セル参照の参照先がありません。空のセルを追加しました。</translation>
    </message>
    <message>
        <source>Cellref(s) can not be resolved. The cell of that name in the design is placed.</source>
        <translation>セル参照の参照先がありません。デザインにある同じ名前のセルを配置しました。</translation>
    </message>
    <message>
        <source>Database units are different. Import is fitted.</source>
        <translation>データベース単位が異なるため、インポートを合わせます。</translation>
    </message>
    <message>
        <source>Database units are different. Precision is reduced!</source>
        <translation>データベース単位が異なるため、精度が下がります。</translation>
    </message>
    <message>
        <source>Identical cell exists, cell not added</source>
        <translation>同一のセルがあるため、セルを追加しませんでした</translation>
    </message>
    <message>
        <source>Cell(s) updated.</source>
        <translation>セルを更新しました。</translation>
    </message>
    <message>
        <source>Cell(s) added.</source>
        <translation>セルを追加しました。</translation>
    </message>
    <message>
        <source>No cell of the file has the name of one in the design, nothing is updated.</source>
        <translation>ファイルにはデザインと同じ名前のセルがないため、何も更新されません。</translation>
    </message>
    <message>
        <source>Cell(s) removed.</source>
        <translation>セルを削除しました。</translation>
    </message>
    <message>
        <source>Nothing places these cells any more.</source>
        <translation>これらのセルはもうどこにも配置されていません。</translation>
    </message>
    <message>
        <source>Old cells left: %1</source>
        <translation>古いセルが残っています: %1</translation>
    </message>
    <message>
        <source>The file is a macro, which runs only in a window.</source>
        <translation>このファイルはマクロで、ウィンドウ内でのみ実行できます。</translation>
    </message>
    <message>
        <source>The layout beside it opens without one: %1</source>
        <translation>隣にあるレイアウトはウィンドウなしで開けます: %1</translation>
    </message>
    <message>
        <source>Layers of the file are hidden: Enable All Layers shows them.</source>
        <translation>ファイルのレイヤーが隠れています。「すべてのレイヤを有効化」で表示されます。</translation>
    </message>
    <message>
        <source>Cells with new names, since the design has others of theirs: %1</source>
        <translation>同じ名前の別のセルがデザインにあるため、名前を変えたセル: %1</translation>
    </message>
    <message>
        <source>New name</source>
        <translation>新しい名前</translation>
    </message>
    <message>
        <source>Choose &quot;map layer on open/save&quot; in Setup &gt; Fileformat, and open it again: the layers of the bundle have numbers of their own.</source>
        <translation>設定 &gt; ファイル形式 で「読み込みと保存でレイヤを割り当てる」をオンにして、もう一度開いてください。このバンドルのレイヤには独自の番号があります。</translation>
    </message>
    <message>
        <source>The bundle needs %1 beside it.</source>
        <translation>バンドルと同じフォルダーに %1 が必要です。</translation>
    </message>
</context>
<context>
    <name>flatDialog</name>
    <message>
        <source>flat</source>
        <translation>フラット</translation>
    </message>
    <message>
        <source>number of level</source>
        <translation>階層の数</translation>
    </message>
    <message>
        <source>all</source>
        <translation>すべて</translation>
    </message>
</context>
<context>
    <name>flatShapes</name>
    <message>
        <source>The design has too many shapes for a flat file.</source>
        <translation>デザインの図形が多すぎて、フラットなファイルに保存できません。</translation>
    </message>
</context>
<context>
    <name>formatHolds</name>
    <message>
        <source>Datatypes can not be saved in this format.</source>
        <translation>この形式ではデータタイプを保存できません。</translation>
    </message>
    <message>
        <source>Properties can not be saved in this format.</source>
        <translation>この形式ではプロパティを保存できません。</translation>
    </message>
    <message>
        <source>Round path ends can not be saved in this format.</source>
        <translation>この形式ではパスの丸い端を保存できません。</translation>
    </message>
    <message>
        <source>Texts can not be saved in this format.</source>
        <translation>この形式ではテキストを保存できません。</translation>
    </message>
    <message>
        <source>Text sizes can not be saved in this format.</source>
        <translation>この形式ではテキストの大きさを保存できません。</translation>
    </message>
    <message>
        <source>Text angles can not be saved in this format.</source>
        <translation>この形式ではテキストの角度を保存できません。</translation>
    </message>
    <message>
        <source>Mirrored texts can not be saved in this format.</source>
        <translation>この形式では反転したテキストを保存できません。</translation>
    </message>
    <message>
        <source>Text alignments can not be saved in this format.</source>
        <translation>この形式ではテキストの配置を保存できません。</translation>
    </message>
    <message>
        <source>Line breaks can not be saved in texts of this format.</source>
        <translation>この形式のテキストには改行を保存できません。</translation>
    </message>
</context>
<context>
    <name>fractureDialog</name>
    <message>
        <source>Fracture</source>
        <translation>分割</translation>
    </message>
    <message>
        <source>type</source>
        <translation>型</translation>
    </message>
    <message>
        <source>triangle</source>
        <translation>三角形</translation>
    </message>
    <message>
        <source>box</source>
        <translation>ボックス</translation>
    </message>
    <message>
        <source>trapezoid</source>
        <translation>台形</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>gds</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation>無効なレイヤの図形は保存されません</translation>
    </message>
    <message>
        <source>Layer number too large for the file.</source>
        <translation>レイヤ番号がファイルには大きすぎます。</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>unknown/unsupported record(s).</source>
        <translation>不明または未対応のレコード。</translation>
    </message>
    <message>
        <source>Invalid unit ignored.</source>
        <translation>不正な単位を無視しました。</translation>
    </message>
    <message>
        <source>Cell array with fractional steps, steps rounded.</source>
        <translation>ピッチに端数のあるセル配列です。ピッチを丸めました。</translation>
    </message>
    <message>
        <source>Cell array with fractional steps, single references made.</source>
        <translation>ピッチに端数のあるセル配列です。個別の参照にしました。</translation>
    </message>
    <message>
        <source>layer names read from file</source>
        <translation>レイヤ名をファイルから読み込みました</translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation>ファイルが空です。</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
    <message>
        <source>Open of GDSII-File</source>
        <translation>GDSII ファイルを開く</translation>
    </message>
    <message>
        <source>Import of GDSII-File</source>
        <translation>GDSII ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with GDSII-File</source>
        <translation>GDSII ファイルで更新</translation>
    </message>
    <message>
        <source>Open File</source>
        <translation>ファイルを開く</translation>
    </message>
    <message>
        <source>File format cannot be opened in the layout window.</source>
        <translation>このファイル形式はレイアウトウィンドウで開けません。</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Line with more values than a record can hold, values lost.</source>
        <translation>行の値がレコードに収まらず、値が失われました。</translation>
    </message>
    <message>
        <source>Line that is no record, not written.</source>
        <translation>レコードでない行は書き込まれません。</translation>
    </message>
    <message>
        <source>Value that is no number or doesn&apos;t fit, written as 0.</source>
        <translation>数値でない値、または収まらない値は 0 として書き込まれました。</translation>
    </message>
    <message>
        <source>Save of GDS-File</source>
        <translation>GDS ファイルの保存</translation>
    </message>
    <message>
        <source>Texts stay texts in a bundle.</source>
        <translation>バンドルではテキストはテキストのままです。</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>セル参照が循環しているため保存できません</translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation>%1 個の要素を保存しました。</translation>
    </message>
    <message>
        <source>validation ok</source>
        <translation>検証 OK</translation>
    </message>
    <message>
        <source>file validation error</source>
        <translation>ファイルの検証エラー</translation>
    </message>
    <message>
        <source>checksum not stored</source>
        <translation>チェックサムを保存できませんでした</translation>
    </message>
    <message>
        <source>Damaged element(s), data lost!</source>
        <translation>要素が破損し、データが失われました。</translation>
    </message>
    <message>
        <source>Properties are saved under a number, without their names.</source>
        <translation>プロパティは名前なしで番号のもとに保存されます。</translation>
    </message>
    <message>
        <source>Polygon splitting failed, data lost!</source>
        <translation>ポリゴンを分割できず、データが失われました。</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>配列がファイルには大きすぎるため、データが失われました。</translation>
    </message>
    <message>
        <source>The old file stays: not all of the text can be written. Under another name, the rest is saved.</source>
        <translation>元のファイルはそのままです。テキストの一部を書き込めません。別の名前なら残りが保存されます。</translation>
    </message>
    <message>
        <source>New layers in the file: %1.</source>
        <translation>ファイルに新しいレイヤがあります: %1。</translation>
    </message>
    <message>
        <source>Shapes with different datatypes lie on one layer. In Setup &gt; Fileformat, &quot;map layer on open/save&quot; and &quot;auto map layer/datatype&quot; part them.</source>
        <translation>データタイプの異なる図形が同じレイヤにあります。設定 &gt; ファイル形式 の「読み込みと保存でレイヤを割り当てる」と「レイヤ/データタイプを自動で割り当てる」で分けられます。</translation>
    </message>
    <message>
        <source>Layers of the file lie on others, whose names DXF and CIF have.</source>
        <translation>ファイルのレイヤが別のレイヤに置かれています。DXF と CIF ではその別のレイヤの名前になります。</translation>
    </message>
    <message>
        <source>On %1 lie shapes of the drawing and of the mask.</source>
        <translation>%1 には図面とマスクの両方の図形があります。</translation>
    </message>
    <message>
        <source>Layers are saved under free numbers, since others have theirs: %1.</source>
        <translation>番号がほかのレイヤーに使われているため、空いている番号で保存されるレイヤーがあります: %1。</translation>
    </message>
    <message>
        <source>The layer mapping makes one layer of several in the file: %1.</source>
        <translation>レイヤーのマッピングにより、ファイルでは複数のレイヤーが 1 つになります: %1。</translation>
    </message>
    <message>
        <source>The layers have the numbers of the program, since &quot;map layer on open/save&quot; is off for %1 in Setup &gt; Fileformat.</source>
        <translation>設定 &gt; ファイル形式 の %1 で「読み込みと保存でレイヤを割り当てる」がオフのため、レイヤはプログラムの番号で保存されました。</translation>
    </message>
    <message>
        <source>Texts have become polygons, also in the open design. Undo brings them back.</source>
        <translation>テキストは開いている設計でもポリゴンになりました。元に戻すと戻ります。</translation>
    </message>
</context>
<context>
    <name>gerber</name>
    <message>
        <source>No shapes: the file clears all that it draws.</source>
        <translation>図形がありません：ファイルが描くものはすべて消去されています。</translation>
    </message>
    <message>
        <source>Each layer has a file of its own, such as %1.</source>
        <translation>レイヤーごとに別のファイルがあります。例: %1。</translation>
    </message>
    <message>
        <source>unsupported macro primitive</source>
        <translation>未対応のマクロプリミティブ</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>ファイルの終わりがありません。</translation>
    </message>
    <message>
        <source>Polarity is ignored</source>
        <translation>極性は無視されます</translation>
    </message>
    <message>
        <source>Rotation is ignored</source>
        <translation>回転は無視されます</translation>
    </message>
    <message>
        <source>Mirroring is ignored</source>
        <translation>反転は無視されます</translation>
    </message>
    <message>
        <source>Axis configuration not supported, please rotate and mirror by hand</source>
        <translation>軸の設定は未対応です。手動で回転と反転をしてください</translation>
    </message>
    <message>
        <source>Scaling not supported, please scale by hand</source>
        <translation>拡大縮小は未対応です。手動で倍率を変えてください</translation>
    </message>
    <message>
        <source>Offset not supported, please move by hand</source>
        <translation>オフセットは未対応です。手動で移動してください</translation>
    </message>
    <message>
        <source>unsupported parameter</source>
        <translation>未対応のパラメータ</translation>
    </message>
    <message>
        <source>Too many repetitions, data lost!</source>
        <translation>繰り返しが多すぎるため、データが失われました。</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>Numbers with a decimal point are not supported.</source>
        <translation>小数点のある数値には対応していません。</translation>
    </message>
    <message>
        <source>D code expected</source>
        <translation>D コードが必要です</translation>
    </message>
    <message>
        <source>unsupported G code</source>
        <translation>未対応の G コード</translation>
    </message>
    <message>
        <source>unsupported aperture</source>
        <translation>未対応のアパーチャ</translation>
    </message>
    <message>
        <source>undefined aperture</source>
        <translation>未定義のアパーチャ</translation>
    </message>
    <message>
        <source>Open of Gerber-File</source>
        <translation>Gerber ファイルを開く</translation>
    </message>
    <message>
        <source>Import of Gerber-File</source>
        <translation>Gerber ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with Gerber-File</source>
        <translation>Gerber ファイルで更新</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>ファイルを開けません: %1</translation>
    </message>
    <message>
        <source>The database unit is not above 0.</source>
        <translation>データベース単位が 0 より大きくありません。</translation>
    </message>
    <message>
        <source>Paths must have a positive width to be saved in Gerber format.</source>
        <translation>Gerber 形式で保存するには、パスの幅が正でなければなりません。</translation>
    </message>
    <message>
        <source>Save of gerber-File</source>
        <translation>Gerber ファイルの保存</translation>
    </message>
    <message>
        <source>No hierarchy in Gerber, the current cell is flattened</source>
        <translation>Gerber に階層はないため、現在のセルをフラット化します</translation>
    </message>
    <message>
        <source>A percent sign is missing.</source>
        <translation>パーセント記号がありません。</translation>
    </message>
    <message>
        <source>A cell may be of an earlier load of the file: remove it if so.</source>
        <translation>以前のファイル読み込みで作られたセルの可能性があります。その場合は削除してください。</translation>
    </message>
</context>
<context>
    <name>gotoXYDialog</name>
    <message>
        <source>Goto XY</source>
        <translation>XY へ移動</translation>
    </message>
    <message>
        <source>position</source>
        <translation>位置</translation>
    </message>
    <message>
        <source>Scale</source>
        <translation>縮尺</translation>
    </message>
    <message>
        <source>How much of the design the shorter side of the window shows.</source>
        <translation>ウィンドウの短い辺に表示される設計の長さ。</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>gridwidget</name>
    <message>
        <source>&quot;%1&quot; is no grid.</source>
        <translation>「%1」はグリッドではありません。</translation>
    </message>
</context>
<context>
    <name>groupDialog</name>
    <message>
        <source>group</source>
        <translation>グループ</translation>
    </message>
    <message>
        <source>group method</source>
        <translation>グループの方法</translation>
    </message>
    <message>
        <source>group simple:
just replace selection</source>
        <translation>単純グループ:
選択を置き換えるだけ</translation>
    </message>
    <message>
        <source>group:
replace selection and checks
whether new created cell exists. (default)</source>
        <translation>グループ:
選択を置き換え、同じセルが
既にあるか調べる (既定)</translation>
    </message>
    <message>
        <source>group structure:
search if identical structure exists in
current cell and replace it.</source>
        <translation>構造グループ:
現在のセルで同じ構造を
探して置き換える</translation>
    </message>
    <message>
        <source>group global
search if identical structure exists in
whole design and replace it.</source>
        <translation>全体グループ:
デザイン全体で同じ構造を
探して置き換える</translation>
    </message>
</context>
<context>
    <name>guiWorkThread</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>エラー: 処理中です。お待ちください。</translation>
    </message>
    <message>
        <source>main function exit code: </source>
        <translation>メイン関数の終了コード: </translation>
    </message>
    <message>
        <source>Aborted. What has changed is being taken back.</source>
        <translation>中止しました。変更を元に戻しています。</translation>
    </message>
</context>
<context>
    <name>guiWorkThread2</name>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>エラー: 処理中です。お待ちください。</translation>
    </message>
</context>
<context>
    <name>guiWorkThread3</name>
    <message>
        <source>There are too many windows to open another one.</source>
        <translation>ウィンドウが多すぎてこれ以上開けません。</translation>
    </message>
</context>
<context>
    <name>importLibrary</name>
    <message>
        <source>Load Library</source>
        <translation>ライブラリを読み込む</translation>
    </message>
    <message>
        <source>all supported Libraries</source>
        <translation>対応するすべてのライブラリ</translation>
    </message>
    <message>
        <source>Maskwerk Library</source>
        <translation>Maskwerk ライブラリ</translation>
    </message>
    <message>
        <source>Alliance Library</source>
        <translation>Alliance ライブラリ</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>すべてのファイル</translation>
    </message>
</context>
<context>
    <name>importLibraryDialog</name>
    <message>
        <source>Additional Import Library</source>
        <translation>追加のインポートライブラリ</translation>
    </message>
</context>
<context>
    <name>layerDensityDialog</name>
    <message>
        <source>DRC Density</source>
        <translation>DRC 密度</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>count overlapping area only once</source>
        <translation>重なった面積を一度だけ数える</translation>
    </message>
    <message>
        <source>density</source>
        <translation>密度</translation>
    </message>
    <message>
        <source>calculation</source>
        <translation>計算</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>layerManager</name>
    <message>
        <source>cross section view
click and move to adjust</source>
        <translation>断面ビュー
クリックして動かすと調整できます</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>color</source>
        <translation>色</translation>
    </message>
</context>
<context>
    <name>layerManagerDialog</name>
    <message>
        <source>Layer Manager</source>
        <translation>レイヤマネージャ</translation>
    </message>
    <message>
        <source>enable</source>
        <translation>有効</translation>
    </message>
    <message>
        <source>num</source>
        <translation>番号</translation>
    </message>
    <message>
        <source>name</source>
        <translation>名前</translation>
    </message>
    <message>
        <source>activate in setup to edit values</source>
        <translation>値の編集は設定で有効にします</translation>
    </message>
    <message>
        <source>GDS/OASIS mapping</source>
        <translation>GDS/OASIS の割り当て</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>color/preview</source>
        <translation>色/プレビュー</translation>
    </message>
    <message>
        <source>set color</source>
        <translation>色を設定</translation>
    </message>
    <message>
        <source>shortkey</source>
        <translation>ショートカット</translation>
    </message>
    <message>
        <source>Layer Shortkey</source>
        <translation>レイヤのショートカット</translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation>塗りつぶしを設定</translation>
    </message>
    <message>
        <source>fill-styles</source>
        <translation>塗りつぶし</translation>
    </message>
    <message>
        <source>type</source>
        <translation>型</translation>
    </message>
    <message>
        <source>via</source>
        <translation>ビア</translation>
    </message>
    <message>
        <source>conductor</source>
        <translation>導体</translation>
    </message>
    <message>
        <source>none/other</source>
        <translation>なし/その他</translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation>3D 設定</translation>
    </message>
    <message>
        <source>up-level</source>
        <translation>上のレベル</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>厚さ</translation>
    </message>
    <message>
        <source>down-level</source>
        <translation>下のレベル</translation>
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
        <translation>正方形のビア</translation>
    </message>
    <message>
        <source>square / round</source>
        <translation>正方形 / 円</translation>
    </message>
    <message>
        <source>round via</source>
        <translation>円形のビア</translation>
    </message>
    <message>
        <source>global via
(connects all layer,
ignore d)</source>
        <translation>グローバルビア
(全レイヤを接続、
d は無視)</translation>
    </message>
    <message>
        <source>3d view</source>
        <translation>3D ビュー</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>ヘルプ</translation>
    </message>
</context>
<context>
    <name>layerSetupDialog</name>
    <message>
        <source>Layer Setup</source>
        <translation>レイヤ設定</translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation>表示するレイヤの数</translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation>読み込み後に未使用レイヤを隠す</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>layerSetupWidget</name>
    <message>
        <source>Form</source>
        <translation>フォーム</translation>
    </message>
    <message>
        <source>enable Layer</source>
        <translation>レイヤを有効化</translation>
    </message>
    <message>
        <source>Layer Number</source>
        <translation>レイヤ番号</translation>
    </message>
    <message>
        <source>0</source>
        <translation>0</translation>
    </message>
    <message>
        <source>Layer Name</source>
        <translation>レイヤ名</translation>
    </message>
    <message>
        <source>GDS/OASIS layer mapping</source>
        <translation>GDS/OASIS レイヤの割り当て</translation>
    </message>
    <message>
        <source>GDS/OASIS mapping for datatype</source>
        <translation>GDS/OASIS データタイプの割り当て</translation>
    </message>
    <message>
        <source>all</source>
        <translation>すべて</translation>
    </message>
</context>
<context>
    <name>layerTool</name>
    <message>
        <source>Layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>No layer has a key. Set one in the properties of a layer.</source>
        <translation>キーを持つレイヤがありません。レイヤのプロパティで設定できます。</translation>
    </message>
    <message>
        <source>Press the key of a layer. Escape ends this.</source>
        <translation>レイヤのキーを押してください。Esc で終了します。</translation>
    </message>
    <message>
        <source>Layer keys need the layer list: see the menu Layer.</source>
        <translation>レイヤのキーにはレイヤリストが必要です (メニュー「レイヤ」)。</translation>
    </message>
</context>
<context>
    <name>layerbutton</name>
    <message>
        <source>Active</source>
        <translation>アクティブ</translation>
    </message>
    <message>
        <source>Show</source>
        <translation>表示</translation>
    </message>
    <message>
        <source>Hide</source>
        <translation>隠す</translation>
    </message>
    <message>
        <source>Hide Other</source>
        <translation>他を隠す</translation>
    </message>
    <message>
        <source>Show All</source>
        <translation>すべて表示</translation>
    </message>
    <message>
        <source>Lock</source>
        <translation>ロック</translation>
    </message>
    <message>
        <source>Unlock</source>
        <translation>ロック解除</translation>
    </message>
    <message>
        <source>Properties...</source>
        <translation>プロパティ...</translation>
    </message>
    <message>
        <source>Properties for Layer </source>
        <translation>レイヤのプロパティ </translation>
    </message>
</context>
<context>
    <name>layerproperties</name>
    <message>
        <source>enable layer</source>
        <translation>レイヤを有効化</translation>
    </message>
    <message>
        <source>color</source>
        <translation>色</translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation>レイヤを無効化</translation>
    </message>
</context>
<context>
    <name>layerpropertiesdialog</name>
    <message>
        <source>Properties for Layer Nr. </source>
        <translation>レイヤのプロパティ 番号 </translation>
    </message>
    <message>
        <source>Layer-Name</source>
        <translation>レイヤ名</translation>
    </message>
    <message>
        <source>set name</source>
        <translation>名前を設定</translation>
    </message>
    <message>
        <source>set color</source>
        <translation>色を設定</translation>
    </message>
    <message>
        <source>Click to change color</source>
        <translation>クリックで色を変更</translation>
    </message>
    <message>
        <source>set state</source>
        <translation>状態を設定</translation>
    </message>
    <message>
        <source>state</source>
        <translation>状態</translation>
    </message>
    <message>
        <source>active</source>
        <translation>アクティブ</translation>
    </message>
    <message>
        <source>visible</source>
        <translation>表示</translation>
    </message>
    <message>
        <source>hidden</source>
        <translation>非表示</translation>
    </message>
    <message>
        <source>locked</source>
        <translation>ロック</translation>
    </message>
    <message>
        <source>Shortkey</source>
        <translation>ショートカット</translation>
    </message>
    <message>
        <source>none</source>
        <translation>なし</translation>
    </message>
    <message>
        <source>set fill style</source>
        <translation>塗りつぶしを設定</translation>
    </message>
    <message>
        <source>Fill-Styles</source>
        <translation>塗りつぶし</translation>
    </message>
    <message>
        <source>3d setting</source>
        <translation>3D 設定</translation>
    </message>
    <message>
        <source>level</source>
        <translation>レベル</translation>
    </message>
    <message>
        <source>thickness</source>
        <translation>厚さ</translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping</source>
        <translation>GDSII/OASIS の割り当て</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>GDSII/OASIS layer mapping</source>
        <translation>GDSII/OASIS レイヤの割り当て</translation>
    </message>
    <message>
        <source>data type</source>
        <translation>データタイプ</translation>
    </message>
    <message>
        <source>GDSII/OASIS mapping for datatype</source>
        <translation>GDSII/OASIS データタイプの割り当て</translation>
    </message>
    <message>
        <source>all</source>
        <translation>すべて</translation>
    </message>
    <message>
        <source>disable layer</source>
        <translation>レイヤを無効化</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>layers</name>
    <message>
        <source>Generate Macro Technology File</source>
        <translation>テクノロジファイルを生成</translation>
    </message>
    <message>
        <source>Generate 3D Setup Macro</source>
        <translation>3D 設定マクロを生成</translation>
    </message>
</context>
<context>
    <name>layoutDesign</name>
    <message>
        <source>without %1, which looks like the markers of an earlier check</source>
        <translation>以前の検査の印と思われる %1 を除く</translation>
    </message>
    <message>
        <source>without what could not be read of the file</source>
        <translation>ファイルから読めなかったものを除く</translation>
    </message>
</context>
<context>
    <name>lef</name>
    <message>
        <source>can not process LAYER information</source>
        <translation>LAYER の情報を処理できません</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>ファイルの終わりがありません。</translation>
    </message>
    <message>
        <source>can not process %1 information</source>
        <translation>%1 の情報を処理できません</translation>
    </message>
    <message>
        <source>Open of LEF-File</source>
        <translation>LEF ファイルを開く</translation>
    </message>
    <message>
        <source>Import of LEF-File</source>
        <translation>LEF ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with LEF-File</source>
        <translation>LEF ファイルで更新</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
</context>
<context>
    <name>libDock</name>
    <message>
        <source>Components</source>
        <translation>コンポーネント</translation>
    </message>
</context>
<context>
    <name>libWidget</name>
    <message>
        <source>new component</source>
        <translation>新規コンポーネント</translation>
    </message>
</context>
<context>
    <name>libWidgetDialog</name>
    <message>
        <source>add library</source>
        <translation>ライブラリを追加</translation>
    </message>
    <message>
        <source>remove library</source>
        <translation>ライブラリを外す</translation>
    </message>
    <message>
        <source>new component</source>
        <translation>新規コンポーネント</translation>
    </message>
    <message>
        <source>edit component</source>
        <translation>コンポーネントを編集</translation>
    </message>
</context>
<context>
    <name>macro</name>
    <message>
        <source>Class element has no static member </source>
        <translation>クラスにない静的メンバ: </translation>
    </message>
    <message>
        <source>A received macro can&apos;t name the design after a file that it hasn&apos;t opened: </source>
        <translation>受け取ったマクロは、自分が開いていないファイルの名前をデザインに付けられません: </translation>
    </message>
    <message>
        <source>The schematic has changes that are not saved. It stays in place of </source>
        <translation>回路図に保存されていない変更があるため、そのまま残ります。開かなかったファイル: </translation>
    </message>
    <message>
        <source>Unknown parameter </source>
        <translation>不明なパラメータ </translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>debug report</source>
        <translation>デバッグレポート</translation>
    </message>
    <message>
        <source>Keyword for Class drawingField expected</source>
        <translation>クラス drawingField のキーワードが必要です</translation>
    </message>
    <message>
        <source>Can not write file </source>
        <translation>ファイルに書き込めません: </translation>
    </message>
    <message>
        <source>Unknown type </source>
        <translation>不明な型 </translation>
    </message>
    <message>
        <source>main function (&quot;int main(){...}&quot;) not found.</source>
        <translation>メイン関数 (&quot;int main(){...}&quot;) が見つかりません。</translation>
    </message>
    <message>
        <source>Unknown identifier </source>
        <translation>不明な識別子 </translation>
    </message>
    <message>
        <source>A text that is no number counts as 0: </source>
        <translation>数値でないテキストは 0 とみなされます: </translation>
    </message>
    <message>
        <source>&quot;%1&quot; is switched off in macros that are opened as files. If you trust this one, run it with &quot;Execute Macro&quot;.</source>
        <translation>「%1」は、ファイルとして開いたマクロでは無効です。このマクロを信頼する場合は「マクロを実行」で実行してください。</translation>
    </message>
    <message>
        <source>What this macro has done can&apos;t be undone.</source>
        <translation>このマクロの変更は元に戻せません。</translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>マクロが実行中です。中止しますか?</translation>
    </message>
    <message>
        <source>Unexpected end of File/File not found.</source>
        <translation>ファイルが途中で終わっているか、見つかりません。</translation>
    </message>
    <message>
        <source>Executing abort.</source>
        <translation>中止しています。</translation>
    </message>
    <message>
        <source>Macro completed.</source>
        <translation>マクロが完了しました。</translation>
    </message>
    <message>
        <source>row</source>
        <translation>行</translation>
    </message>
    <message>
        <source>Filename expected.</source>
        <translation>ファイル名が必要です。</translation>
    </message>
    <message>
        <source>Compiler-Command is not supported.</source>
        <translation>このコンパイラ命令には対応していません。</translation>
    </message>
    <message>
        <source>Cell can not be placed here: </source>
        <translation>セルをここに配置できません: </translation>
    </message>
    <message>
        <source>There is no layer of this name: </source>
        <translation>この名前のレイヤーはありません: </translation>
    </message>
    <message>
        <source>What this macro has done on other sheets can&apos;t be undone.</source>
        <translation>このマクロが他のシートで行ったことは元に戻せません。</translation>
    </message>
    <message>
        <source>A box takes two corners or a closed rectangle.</source>
        <translation>長方形に渡せるのは、2 つの角か、閉じた長方形の輪郭です。</translation>
    </message>
    <message>
        <source>Only the program itself runs Python files.</source>
        <translation>Python ファイルを実行できるのはプログラム本体だけです。</translation>
    </message>
    <message>
        <source>The points have no area: nothing is added. addBox() takes the two corners of a box.</source>
        <translation>点に面積がないため、何も追加されません。addBox() には長方形の 2 つの角を渡せます。</translation>
    </message>
    <message>
        <source>; expected.</source>
        <translation>; が必要です。</translation>
    </message>
    <message>
        <source>Components that came with a schematic run no macros.</source>
        <translation>回路図に付いてきた部品はマクロを実行しません。</translation>
    </message>
    <message>
        <source>The file of a callback isn&apos;t there.</source>
        <translation>コールバックのファイルがありません。</translation>
    </message>
    <message>
        <source>The macros of this library run when you have opened it with &quot;Add Library&quot;.</source>
        <translation>このライブラリのマクロは、「ライブラリを追加」で開くと実行されます。</translation>
    </message>
    <message>
        <source>Values that follow from others stay as they were.</source>
        <translation>他の値から求まる値は、前のままです。</translation>
    </message>
    <message>
        <source>The macro of a layout needs a number such as 4.7u here.</source>
        <translation>レイアウトのマクロには、ここに 4.7u のような数が必要です。</translation>
    </message>
    <message>
        <source>What the macro changes isn&apos;t in this cell.</source>
        <translation>マクロが変更するものは、このセルにありません。</translation>
    </message>
</context>
<context>
    <name>macroPage</name>
    <message>
        <source>By default the program runs without any installation. However, to integrate macros into the main menu structure, you need to specify a folder that contains those macros. See macro documentation for details.</source>
        <translation>プログラムはインストールなしで動きます。マクロをメニューに組み込むには、マクロのあるフォルダを指定してください。詳しくはマクロの説明書をご覧ください。</translation>
    </message>
    <message>
        <source>macro directory</source>
        <translation>マクロのフォルダ</translation>
    </message>
    <message>
        <source>callback macros</source>
        <translation>コールバックマクロ</translation>
    </message>
    <message>
        <source>set</source>
        <translation>設定</translation>
    </message>
    <message>
        <source>path</source>
        <translation>パス</translation>
    </message>
    <message>
        <source>(separate paths with :)</source>
        <translation>(パスは : で区切る)</translation>
    </message>
    <message>
        <source>autostart macro</source>
        <translation>自動起動マクロ</translation>
    </message>
</context>
<context>
    <name>mainWindow</name>
    <message>
        <source>Help</source>
        <translation>ヘルプ</translation>
    </message>
    <message>
        <source>There is no help page %1.</source>
        <translation>ヘルプページ %1 はありません。</translation>
    </message>
    <message>
        <source>Utilities</source>
        <translation>ユーティリティ</translation>
    </message>
    <message>
        <source>Macros</source>
        <translation>マクロ</translation>
    </message>
    <message>
        <source>Noname</source>
        <translation>名称なし</translation>
    </message>
    <message>
        <source>No help available.</source>
        <translation>ヘルプはありません。</translation>
    </message>
    <message>
        <source>Main Menu</source>
        <translation>メインメニュー</translation>
    </message>
    <message>
        <source>There are no release notes for this version.</source>
        <translation>このバージョンのリリースノートはありません。</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Debug</source>
        <translation>デバッグ</translation>
    </message>
    <message>
        <source>Debug On/Off</source>
        <translation>デバッグ オン/オフ</translation>
    </message>
    <message>
        <source>Clean</source>
        <translation>整理</translation>
    </message>
    <message>
        <source>Cell Tools</source>
        <translation>セルツール</translation>
    </message>
    <message>
        <source>Circular Utilities</source>
        <translation>円のユーティリティ</translation>
    </message>
    <message>
        <source>Shape Utilities</source>
        <translation>図形ユーティリティ</translation>
    </message>
    <message>
        <source>Adjust Utilities</source>
        <translation>調整ユーティリティ</translation>
    </message>
    <message>
        <source>Measurement Tools</source>
        <translation>測定ツール</translation>
    </message>
    <message>
        <source>Boolean Tools</source>
        <translation>ブールツール</translation>
    </message>
    <message>
        <source>Snapping</source>
        <translation>スナップ</translation>
    </message>
    <message>
        <source>Convert Utilities</source>
        <translation>変換ユーティリティ</translation>
    </message>
    <message>
        <source>DRC Tools</source>
        <translation>DRC ツール</translation>
    </message>
    <message>
        <source>Technology</source>
        <translation>テクノロジ</translation>
    </message>
    <message>
        <source>Global Tools</source>
        <translation>全体ツール</translation>
    </message>
    <message>
        <source>Align Utilities</source>
        <translation>整列ユーティリティ</translation>
    </message>
    <message>
        <source>Clipboard</source>
        <translation>クリップボード</translation>
    </message>
    <message>
        <source>3D View</source>
        <translation>3D ビュー</translation>
    </message>
    <message>
        <source>Barcodes</source>
        <translation>バーコード</translation>
    </message>
    <message>
        <source>Layer Shortkeys</source>
        <translation>レイヤのショートカット</translation>
    </message>
    <message>
        <source>Layer Setup</source>
        <translation>レイヤ設定</translation>
    </message>
    <message>
        <source>Special Select</source>
        <translation>特殊な選択</translation>
    </message>
    <message>
        <source>Netlist Tools</source>
        <translation>ネットリストツール</translation>
    </message>
    <message>
        <source>Misc</source>
        <translation>その他</translation>
    </message>
    <message>
        <source>Fine Select</source>
        <translation>細かい選択</translation>
    </message>
    <message>
        <source>Edit In Place</source>
        <translation>インプレース編集</translation>
    </message>
    <message>
        <source>Shortcuts</source>
        <translation>ショートカット</translation>
    </message>
    <message>
        <source>Navigation Shortcuts</source>
        <translation>移動のショートカット</translation>
    </message>
    <message>
        <source>Group Shortcuts</source>
        <translation>グループのショートカット</translation>
    </message>
    <message>
        <source>Draw Shortcuts</source>
        <translation>描画のショートカット</translation>
    </message>
    <message>
        <source>Zoom Shortcuts</source>
        <translation>ズームのショートカット</translation>
    </message>
    <message>
        <source>Grid Shortcuts</source>
        <translation>グリッドのショートカット</translation>
    </message>
    <message>
        <source>Shape Checks</source>
        <translation>図形の検査</translation>
    </message>
    <message>
        <source>Import/Export</source>
        <translation>インポート/エクスポート</translation>
    </message>
    <message>
        <source>The key %1 runs &quot;%2&quot; now, no longer &quot;%3&quot;.</source>
        <translation>キー %1 は「%3」ではなく「%2」を実行するようになりました。</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>ファイル操作</translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation>移動ツール</translation>
    </message>
    <message>
        <source>File</source>
        <translation>ファイル</translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation>ズーム</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>Drawing Tools</source>
        <translation>描画ツール</translation>
    </message>
    <message>
        <source>Select Tools</source>
        <translation>選択ツール</translation>
    </message>
    <message>
        <source>Grid Tools</source>
        <translation>グリッドツール</translation>
    </message>
    <message>
        <source>Select</source>
        <translation>選択</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>セル</translation>
    </message>
    <message>
        <source>Draw</source>
        <translation>描画</translation>
    </message>
    <message>
        <source>Edit Tools</source>
        <translation>編集ツール</translation>
    </message>
    <message>
        <source>Select Tools 2</source>
        <translation>選択ツール 2</translation>
    </message>
    <message>
        <source>Snap Tools</source>
        <translation>スナップツール</translation>
    </message>
    <message>
        <source>Cell Tools 2</source>
        <translation>セルツール 2</translation>
    </message>
    <message>
        <source>Barcode Tools</source>
        <translation>バーコードツール</translation>
    </message>
    <message>
        <source>Macro Tools</source>
        <translation>マクロツール</translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation>コマンドライン</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>検索</translation>
    </message>
</context>
<context>
    <name>mapLayerDialog</name>
    <message>
        <source>map layer</source>
        <translation>レイヤを割り当て</translation>
    </message>
    <message>
        <source>from</source>
        <translation>から</translation>
    </message>
    <message>
        <source>to</source>
        <translation>へ</translation>
    </message>
    <message>
        <source>unused</source>
        <translation>未使用</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>mebes</name>
    <message>
        <source>Open of MEBES-File</source>
        <translation>MEBES ファイルを開く</translation>
    </message>
    <message>
        <source>Import of MEBES-File</source>
        <translation>MEBES ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with MEBES-File</source>
        <translation>MEBES ファイルで更新</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>unknown/unsupported command</source>
        <translation>不明または未対応のコマンド</translation>
    </message>
    <message>
        <source>Pattern outside of the folder ignored.</source>
        <translation>フォルダの外のパターンを無視しました。</translation>
    </message>
    <message>
        <source>Process of MEBES-Job-File</source>
        <translation>MEBES ジョブファイルの処理</translation>
    </message>
    <message>
        <source>MEBES-Job-File import is still under development, please report any problem.</source>
        <translation>MEBES ジョブファイルのインポートは開発中です。問題があればお知らせください。</translation>
    </message>
    <message>
        <source>File not found, try</source>
        <translation>ファイルが見つかりません。代わりに試すファイル:</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>ファイルを開けません: %1</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation>単位が不正です。</translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation>繰り返しがメモリに収まりません。</translation>
    </message>
</context>
<context>
    <name>miscPage</name>
    <message>
        <source>show report</source>
        <translation>レポートを表示</translation>
    </message>
    <message>
        <source>always</source>
        <translation>常に</translation>
    </message>
    <message>
        <source>on information</source>
        <translation>情報があるとき</translation>
    </message>
    <message>
        <source>on warnings</source>
        <translation>警告があるとき</translation>
    </message>
    <message>
        <source>on strong warnings</source>
        <translation>重大な警告があるとき</translation>
    </message>
    <message>
        <source>on errors</source>
        <translation>エラーがあるとき</translation>
    </message>
    <message>
        <source>on fatal errors</source>
        <translation>致命的エラーがあるとき</translation>
    </message>
    <message>
        <source>never</source>
        <translation>表示しない</translation>
    </message>
    <message>
        <source>updates</source>
        <translation>更新</translation>
    </message>
    <message>
        <source>regular check for updates</source>
        <translation>定期的に更新を確認</translation>
    </message>
    <message>
        <source>Without effect: there is no server to ask yet.</source>
        <translation>効果はありません: 問い合わせるサーバーがまだありません。</translation>
    </message>
</context>
<context>
    <name>modifyCornersDialog</name>
    <message>
        <source>Modify Corners</source>
        <translation>角を変更</translation>
    </message>
    <message>
        <source>angle</source>
        <translation>角度</translation>
    </message>
    <message>
        <source>type</source>
        <translation>型</translation>
    </message>
    <message>
        <source>added area</source>
        <translation>追加する面積</translation>
    </message>
    <message>
        <source>square size</source>
        <translation>正方形のサイズ</translation>
    </message>
    <message>
        <source>ratio</source>
        <translation>比率</translation>
    </message>
    <message>
        <source>chamfer</source>
        <translation>面取り</translation>
    </message>
    <message>
        <source>fillet round</source>
        <translation>円弧フィレット</translation>
    </message>
    <message>
        <source>fillet bezier</source>
        <translation>ベジェフィレット</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>mouseHelp</name>
    <message>
        <source>Mouse Help</source>
        <translation>マウスヘルプ</translation>
    </message>
    <message>
        <source>Feature Search</source>
        <translation>機能の検索</translation>
    </message>
</context>
<context>
    <name>mouseWidget</name>
    <message>
        <source>zoom</source>
        <translation>ズーム</translation>
    </message>
    <message>
        <source>scroll</source>
        <translation>スクロール</translation>
    </message>
    <message>
        <source>context menu</source>
        <translation>コンテキストメニュー</translation>
    </message>
    <message>
        <source>main-menu</source>
        <translation>メインメニュー</translation>
    </message>
    <message>
        <source>set subfunction</source>
        <translation>機能を選ぶ</translation>
    </message>
    <message>
        <source>show menu</source>
        <translation>メニュー表示</translation>
    </message>
    <message>
        <source>place component</source>
        <translation>コンポーネントを配置</translation>
    </message>
    <message>
        <source>component info</source>
        <translation>コンポーネントの情報</translation>
    </message>
    <message>
        <source>edit component</source>
        <translation>コンポーネントを編集</translation>
    </message>
    <message>
        <source>make active</source>
        <translation>アクティブに</translation>
    </message>
    <message>
        <source>toggle visibility</source>
        <translation>表示切り替え</translation>
    </message>
    <message>
        <source>hide all other
layers</source>
        <translation>他のレイヤを
隠す</translation>
    </message>
    <message>
        <source>show all layers</source>
        <translation>全レイヤ表示</translation>
    </message>
    <message>
        <source>select layer</source>
        <translation>レイヤを選ぶ</translation>
    </message>
    <message>
        <source>edit properties</source>
        <translation>プロパティ</translation>
    </message>
    <message>
        <source>set select
edit mode</source>
        <translation>選択編集
モード</translation>
    </message>
    <message>
        <source>set box mode</source>
        <translation>ボックス</translation>
    </message>
    <message>
        <source>set path mode</source>
        <translation>パス</translation>
    </message>
    <message>
        <source>set polygon
mode</source>
        <translation>ポリゴン</translation>
    </message>
    <message>
        <source>set cellref
mode</source>
        <translation>セル参照</translation>
    </message>
    <message>
        <source>set cellrefarray
mode</source>
        <translation>セル配列</translation>
    </message>
    <message>
        <source>set text mode</source>
        <translation>テキスト</translation>
    </message>
    <message>
        <source>set copy mode</source>
        <translation>コピー</translation>
    </message>
    <message>
        <source>set move mode</source>
        <translation>移動</translation>
    </message>
    <message>
        <source>set move single
point mode</source>
        <translation>一点の移動</translation>
    </message>
    <message>
        <source>move by</source>
        <translation>指定量移動</translation>
    </message>
    <message>
        <source>set rotate mode</source>
        <translation>回転</translation>
    </message>
    <message>
        <source>set mirror mode</source>
        <translation>反転</translation>
    </message>
    <message>
        <source>copy to layer</source>
        <translation>レイヤへコピー</translation>
    </message>
    <message>
        <source>move to layer</source>
        <translation>レイヤへ移動</translation>
    </message>
    <message>
        <source>merge</source>
        <translation>マージ</translation>
    </message>
    <message>
        <source>set cut mode</source>
        <translation>カット</translation>
    </message>
    <message>
        <source>delete</source>
        <translation>削除</translation>
    </message>
    <message>
        <source>set properties
mode</source>
        <translation>プロパティ</translation>
    </message>
    <message>
        <source>new drawing</source>
        <translation>新規図面</translation>
    </message>
    <message>
        <source>open file</source>
        <translation>ファイルを開く</translation>
    </message>
    <message>
        <source>attach file</source>
        <translation>ファイルを追加</translation>
    </message>
    <message>
        <source>save file</source>
        <translation>ファイル保存</translation>
    </message>
    <message>
        <source>screenshot</source>
        <translation>画面を保存</translation>
    </message>
    <message>
        <source>print</source>
        <translation>印刷</translation>
    </message>
    <message>
        <source>what&apos;s this</source>
        <translation>これは何?</translation>
    </message>
    <message>
        <source>point select</source>
        <translation>点を選択</translation>
    </message>
    <message>
        <source>form select</source>
        <translation>図形を選択</translation>
    </message>
    <message>
        <source>cell select</source>
        <translation>セルを選択</translation>
    </message>
    <message>
        <source>point deselect</source>
        <translation>点を選択解除</translation>
    </message>
    <message>
        <source>form deselect</source>
        <translation>図形を選択解除</translation>
    </message>
    <message>
        <source>cell deselect</source>
        <translation>セルを選択解除</translation>
    </message>
    <message>
        <source>select all</source>
        <translation>すべて選択</translation>
    </message>
    <message>
        <source>select visible</source>
        <translation>表示中を選択</translation>
    </message>
    <message>
        <source>deselect all</source>
        <translation>全選択解除</translation>
    </message>
    <message>
        <source>scroll up</source>
        <translation>上へスクロール</translation>
    </message>
    <message>
        <source>scroll down</source>
        <translation>下へスクロール</translation>
    </message>
    <message>
        <source>scroll left</source>
        <translation>左へスクロール</translation>
    </message>
    <message>
        <source>scroll right</source>
        <translation>右へスクロール</translation>
    </message>
    <message>
        <source>zoom in</source>
        <translation>拡大</translation>
    </message>
    <message>
        <source>zoom out</source>
        <translation>縮小</translation>
    </message>
    <message>
        <source>zoom fit all</source>
        <translation>全体表示</translation>
    </message>
    <message>
        <source>zoom to 1:1</source>
        <translation>ズーム 1:1</translation>
    </message>
    <message>
        <source>set zoom mode</source>
        <translation>ズームモード</translation>
    </message>
    <message>
        <source>set cell name</source>
        <translation>セル名を設定</translation>
    </message>
    <message>
        <source>new cell</source>
        <translation>新規セル</translation>
    </message>
    <message>
        <source>delete cell</source>
        <translation>セルを削除</translation>
    </message>
    <message>
        <source>ungroup</source>
        <translation>グループ解除</translation>
    </message>
    <message>
        <source>group</source>
        <translation>グループ</translation>
    </message>
    <message>
        <source>undo</source>
        <translation>元に戻す</translation>
    </message>
    <message>
        <source>redo</source>
        <translation>やり直し</translation>
    </message>
    <message>
        <source>reduce grid</source>
        <translation>グリッドを細かく</translation>
    </message>
    <message>
        <source>increase grid</source>
        <translation>グリッドを粗く</translation>
    </message>
    <message>
        <source>auto grid on</source>
        <translation>自動グリッド</translation>
    </message>
    <message>
        <source>show/hide grid</source>
        <translation>グリッド表示</translation>
    </message>
    <message>
        <source>set circle mode</source>
        <translation>円モード</translation>
    </message>
    <message>
        <source>set sector mode</source>
        <translation>扇形モード</translation>
    </message>
    <message>
        <source>set arc mode</source>
        <translation>円弧モード</translation>
    </message>
    <message>
        <source>set spiral mode</source>
        <translation>らせんモード</translation>
    </message>
    <message>
        <source>remove small
edges</source>
        <translation>短い辺を
除去</translation>
    </message>
    <message>
        <source>round elements</source>
        <translation>要素を丸める</translation>
    </message>
    <message>
        <source>set scale mode</source>
        <translation>拡大縮小</translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation>サイズ調整</translation>
    </message>
    <message>
        <source>calculate area</source>
        <translation>面積を計算</translation>
    </message>
    <message>
        <source>set ruler mode</source>
        <translation>ルーラー</translation>
    </message>
    <message>
        <source>Boolean: set active
layer to A</source>
        <translation>ブール: レイヤを
A に</translation>
    </message>
    <message>
        <source>Boolean: set active
layer to B</source>
        <translation>ブール: レイヤを
B に</translation>
    </message>
    <message>
        <source>Boolean: set
selection to A</source>
        <translation>ブール: 選択を
A に</translation>
    </message>
    <message>
        <source>Boolean: set
selection to B</source>
        <translation>ブール: 選択を
B に</translation>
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
        <translation>元は削除</translation>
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
        <translation>グリッドへスナップ</translation>
    </message>
    <message>
        <source>snap to line</source>
        <translation>線へスナップ</translation>
    </message>
    <message>
        <source>snap to middle
of line</source>
        <translation>線の中点へ
スナップ</translation>
    </message>
    <message>
        <source>snap to center</source>
        <translation>中心へスナップ</translation>
    </message>
    <message>
        <source>snap to points</source>
        <translation>点へスナップ</translation>
    </message>
    <message>
        <source>open setup
dialog</source>
        <translation>設定を
開く</translation>
    </message>
    <message>
        <source>set bezier
2nd order mode</source>
        <translation>2次ベジェ
モード</translation>
    </message>
    <message>
        <source>set bezier
3rd order mode</source>
        <translation>3次ベジェ
モード</translation>
    </message>
    <message>
        <source>set polygon
arc mode</source>
        <translation>ポリゴン
円弧モード</translation>
    </message>
    <message>
        <source>save file as</source>
        <translation>別名で保存</translation>
    </message>
    <message>
        <source>update cells
with file</source>
        <translation>ファイルで
セルを更新</translation>
    </message>
    <message>
        <source>ungroup 1x</source>
        <translation>1段グループ解除</translation>
    </message>
    <message>
        <source>ungroup all</source>
        <translation>全グループ解除</translation>
    </message>
    <message>
        <source>select visible
path elements</source>
        <translation>表示中のパス
を選択</translation>
    </message>
    <message>
        <source>deselect all
path elements</source>
        <translation>全パスを
選択解除</translation>
    </message>
    <message>
        <source>select visible
polygons</source>
        <translation>表示中のポリゴン
を選択</translation>
    </message>
    <message>
        <source>deselect all
polygons</source>
        <translation>全ポリゴンを
選択解除</translation>
    </message>
    <message>
        <source>select visible
box elements</source>
        <translation>表示中のボックス
を選択</translation>
    </message>
    <message>
        <source>deselect all
box elements</source>
        <translation>全ボックスを
選択解除</translation>
    </message>
    <message>
        <source>select visible
text elements</source>
        <translation>表示中のテキスト
を選択</translation>
    </message>
    <message>
        <source>deselect all
text elements</source>
        <translation>全テキストを
選択解除</translation>
    </message>
    <message>
        <source>convert
to polygon</source>
        <translation>ポリゴンに
変換</translation>
    </message>
    <message>
        <source>convert
to box</source>
        <translation>ボックスに
変換</translation>
    </message>
    <message>
        <source>deselect
active layer</source>
        <translation>アクティブレイヤ
を選択解除</translation>
    </message>
    <message>
        <source>select
active layer</source>
        <translation>アクティブレイヤ
を選択</translation>
    </message>
    <message>
        <source>show drc
window</source>
        <translation>DRC ウィンドウ
を表示</translation>
    </message>
    <message>
        <source>clear
violations</source>
        <translation>違反を
消去</translation>
    </message>
    <message>
        <source>load
violations</source>
        <translation>違反を
読み込む</translation>
    </message>
    <message>
        <source>save
violations</source>
        <translation>違反を
保存</translation>
    </message>
    <message>
        <source>set DRC
region</source>
        <translation>DRC 領域を
設定</translation>
    </message>
    <message>
        <source>min/max
violation view</source>
        <translation>違反表示の
切り替え</translation>
    </message>
    <message>
        <source>drc: set
error layer</source>
        <translation>DRC: エラー
レイヤを設定</translation>
    </message>
    <message>
        <source>drc: show
report</source>
        <translation>DRC: レポート
を表示</translation>
    </message>
    <message>
        <source>drc: min
distance</source>
        <translation>DRC: 最小
間隔</translation>
    </message>
    <message>
        <source>drc: inside</source>
        <translation>DRC: 内側</translation>
    </message>
    <message>
        <source>drc: no
element</source>
        <translation>DRC: 要素
なし</translation>
    </message>
    <message>
        <source>drc: no path</source>
        <translation>DRC: パスなし</translation>
    </message>
    <message>
        <source>drc: no holes</source>
        <translation>DRC: 穴なし</translation>
    </message>
    <message>
        <source>drc: notches</source>
        <translation>DRC: ノッチ</translation>
    </message>
    <message>
        <source>drc: angles</source>
        <translation>DRC: 角度</translation>
    </message>
    <message>
        <source>drc: dimension</source>
        <translation>DRC: 寸法</translation>
    </message>
    <message>
        <source>drc: area</source>
        <translation>DRC: 面積</translation>
    </message>
    <message>
        <source>drc: perimeter</source>
        <translation>DRC: 周囲長</translation>
    </message>
    <message>
        <source>drc: no box</source>
        <translation>DRC: ボックスなし</translation>
    </message>
    <message>
        <source>drc: no text</source>
        <translation>DRC: テキストなし</translation>
    </message>
    <message>
        <source>drc: no
polygon</source>
        <translation>DRC: ポリゴン
なし</translation>
    </message>
    <message>
        <source>drc: min size</source>
        <translation>DRC: 最小サイズ</translation>
    </message>
    <message>
        <source>drc: min
overlap</source>
        <translation>DRC: 最小
オーバーラップ</translation>
    </message>
    <message>
        <source>drc: layer
combination</source>
        <translation>DRC: レイヤの
組み合わせ</translation>
    </message>
    <message>
        <source>set angle mode</source>
        <translation>角度モード</translation>
    </message>
    <message>
        <source>reload macros</source>
        <translation>マクロを再読込</translation>
    </message>
    <message>
        <source>start macro
recording</source>
        <translation>マクロ記録を
開始</translation>
    </message>
    <message>
        <source>stop macro
recording</source>
        <translation>マクロ記録を
停止</translation>
    </message>
    <message>
        <source>edit macro</source>
        <translation>マクロを編集</translation>
    </message>
    <message>
        <source>copy current
cell</source>
        <translation>現在のセルを
コピー</translation>
    </message>
    <message>
        <source>extract
cell</source>
        <translation>セルを
抽出</translation>
    </message>
    <message>
        <source>extract
layer</source>
        <translation>レイヤを
抽出</translation>
    </message>
    <message>
        <source>snap to
intersections</source>
        <translation>交点へ
スナップ</translation>
    </message>
    <message>
        <source>drc: overlapping
elements</source>
        <translation>DRC: 重なった
要素</translation>
    </message>
    <message>
        <source>invert
selection</source>
        <translation>選択を
反転</translation>
    </message>
    <message>
        <source>convert
to circle</source>
        <translation>円に
変換</translation>
    </message>
    <message>
        <source>layer
manager</source>
        <translation>レイヤ
マネージャ</translation>
    </message>
    <message>
        <source>set insert
point mode</source>
        <translation>点の挿入
モード</translation>
    </message>
    <message>
        <source>hide layers unused
in the design</source>
        <translation>未使用を隠す
(デザイン)</translation>
    </message>
    <message>
        <source>hide layers unused
in the cell</source>
        <translation>未使用を隠す
(セル)</translation>
    </message>
    <message>
        <source>disable
unused layers</source>
        <translation>未使用レイヤを
無効化</translation>
    </message>
    <message>
        <source>enable all
layers</source>
        <translation>全レイヤを
有効化</translation>
    </message>
    <message>
        <source>disable all
layers</source>
        <translation>全レイヤを
無効化</translation>
    </message>
    <message>
        <source>reset
layers</source>
        <translation>レイヤを
リセット</translation>
    </message>
    <message>
        <source>go to XY</source>
        <translation>XY へ
移動</translation>
    </message>
    <message>
        <source>cross
section</source>
        <translation>断面</translation>
    </message>
    <message>
        <source>convert
to path</source>
        <translation>パスに
変換</translation>
    </message>
    <message>
        <source>zoom fit
selection</source>
        <translation>選択範囲を
表示</translation>
    </message>
    <message>
        <source>boolean
on layers</source>
        <translation>レイヤの
ブール演算</translation>
    </message>
    <message>
        <source>set X move
mode</source>
        <translation>X 移動
モード</translation>
    </message>
    <message>
        <source>move edge</source>
        <translation>辺を移動</translation>
    </message>
    <message>
        <source>background
to front</source>
        <translation>背景を
前面へ</translation>
    </message>
    <message>
        <source>set Y move
mode</source>
        <translation>Y 移動
モード</translation>
    </message>
    <message>
        <source>set circle
from box mode</source>
        <translation>四角から円
モード</translation>
    </message>
    <message>
        <source>set fit circle
mode</source>
        <translation>円合わせ
モード</translation>
    </message>
    <message>
        <source>set center x
mode</source>
        <translation>X 中央へ
モード</translation>
    </message>
    <message>
        <source>set center
mode</source>
        <translation>中央へ
モード</translation>
    </message>
    <message>
        <source>set center y
mode</source>
        <translation>Y 中央へ
モード</translation>
    </message>
    <message>
        <source>set align
center x mode</source>
        <translation>X 中央揃え
モード</translation>
    </message>
    <message>
        <source>set align
center mode</source>
        <translation>中央揃え
モード</translation>
    </message>
    <message>
        <source>set align
center y mode</source>
        <translation>Y 中央揃え
モード</translation>
    </message>
    <message>
        <source>set align
value mode</source>
        <translation>値に揃える
モード</translation>
    </message>
    <message>
        <source>set align
left mode</source>
        <translation>左揃え
モード</translation>
    </message>
    <message>
        <source>set align
right mode</source>
        <translation>右揃え
モード</translation>
    </message>
    <message>
        <source>set align
top mode</source>
        <translation>上揃え
モード</translation>
    </message>
    <message>
        <source>set align
bottom mode</source>
        <translation>下揃え
モード</translation>
    </message>
    <message>
        <source>strip unneeded</source>
        <translation>不要物を除去</translation>
    </message>
    <message>
        <source>copy to
clipboard</source>
        <translation>クリップボード
へコピー</translation>
    </message>
    <message>
        <source>paste from
clipboard</source>
        <translation>クリップボード
から貼り付け</translation>
    </message>
    <message>
        <source>drc: minimum
element distance</source>
        <translation>DRC: 要素の
最小間隔</translation>
    </message>
    <message>
        <source>all elements
in 3D</source>
        <translation>全要素を
3D で</translation>
    </message>
    <message>
        <source>selected
elements in 3D</source>
        <translation>選択要素を
3D で</translation>
    </message>
    <message>
        <source>automatic all
elements in 3D</source>
        <translation>全要素を自動で
3D に</translation>
    </message>
    <message>
        <source>3D view off</source>
        <translation>3D ビュー オフ</translation>
    </message>
    <message>
        <source>export
3D view</source>
        <translation>3D ビューを
書き出す</translation>
    </message>
    <message>
        <source>save 3D
view setup</source>
        <translation>3D 設定を
保存</translation>
    </message>
    <message>
        <source>execute a
macro</source>
        <translation>マクロを
実行</translation>
    </message>
    <message>
        <source>setup
3D view</source>
        <translation>3D ビューを
設定</translation>
    </message>
    <message>
        <source>rotate 3D view</source>
        <translation>3D ビューを回転</translation>
    </message>
    <message>
        <source>zoom 3D view</source>
        <translation>3D ビューをズーム</translation>
    </message>
    <message>
        <source>scroll 3D view</source>
        <translation>3D ビューを移動</translation>
    </message>
    <message>
        <source>3D menu</source>
        <translation>3D メニュー</translation>
    </message>
    <message>
        <source>set length mode</source>
        <translation>長さモード</translation>
    </message>
    <message>
        <source>set length element
mode</source>
        <translation>要素の長さ
モード</translation>
    </message>
    <message>
        <source>select a cell
to show</source>
        <translation>表示するセルを
選ぶ</translation>
    </message>
    <message>
        <source>enter grid</source>
        <translation>グリッドを入力</translation>
    </message>
    <message>
        <source>enter command</source>
        <translation>コマンドを入力</translation>
    </message>
    <message>
        <source>rotate
X axis</source>
        <translation>X 軸で
回転</translation>
    </message>
    <message>
        <source>rotate
Y axis</source>
        <translation>Y 軸で
回転</translation>
    </message>
    <message>
        <source>rotate
Z axis</source>
        <translation>Z 軸で
回転</translation>
    </message>
    <message>
        <source>drc: only
circle</source>
        <translation>DRC: 円
のみ</translation>
    </message>
    <message>
        <source>drc: only
rectangle</source>
        <translation>DRC: 長方形
のみ</translation>
    </message>
    <message>
        <source>drc: no circle</source>
        <translation>DRC: 円なし</translation>
    </message>
    <message>
        <source>drc: on grid</source>
        <translation>DRC: グリッド上</translation>
    </message>
    <message>
        <source>drc: min distance
or overlap</source>
        <translation>DRC: 最小間隔
か重なり</translation>
    </message>
    <message>
        <source>drc: enclosure</source>
        <translation>DRC: エンクロージャ</translation>
    </message>
    <message>
        <source>drc: overlap
distance</source>
        <translation>DRC: オーバー
ラップ距離</translation>
    </message>
    <message>
        <source>select cell
to view</source>
        <translation>見るセルを
選ぶ</translation>
    </message>
    <message>
        <source>set element
size mode</source>
        <translation>要素サイズ
モード</translation>
    </message>
    <message>
        <source>close
design</source>
        <translation>デザインを
閉じる</translation>
    </message>
    <message>
        <source>snap
shapes</source>
        <translation>図形を
スナップ</translation>
    </message>
    <message>
        <source>set active
layer by key</source>
        <translation>キーで
レイヤを選ぶ</translation>
    </message>
    <message>
        <source>toggle layer
by shortkey</source>
        <translation>キーで
表示切り替え</translation>
    </message>
    <message>
        <source>hide layer
by shortkey</source>
        <translation>キーで
レイヤを隠す</translation>
    </message>
    <message>
        <source>all layers
visible</source>
        <translation>全レイヤを
表示</translation>
    </message>
    <message>
        <source>Show Help</source>
        <translation>ヘルプを表示</translation>
    </message>
    <message>
        <source>technology
macro</source>
        <translation>テクノロジ
マクロ</translation>
    </message>
    <message>
        <source>next layout</source>
        <translation>次のレイアウト</translation>
    </message>
    <message>
        <source>generate
view macro</source>
        <translation>ビューマクロを
生成</translation>
    </message>
    <message>
        <source>set
user units</source>
        <translation>ユーザー単位を
設定</translation>
    </message>
    <message>
        <source>simple group</source>
        <translation>単純グループ</translation>
    </message>
    <message>
        <source>global group</source>
        <translation>全体グループ</translation>
    </message>
    <message>
        <source>structure
group</source>
        <translation>構造
グループ</translation>
    </message>
    <message>
        <source>cell up</source>
        <translation>上のセルへ</translation>
    </message>
    <message>
        <source>strip identical
elements</source>
        <translation>同一要素を
除去</translation>
    </message>
    <message>
        <source>load netlist</source>
        <translation>ネットリスト読込</translation>
    </message>
    <message>
        <source>save netlist</source>
        <translation>ネットリスト保存</translation>
    </message>
    <message>
        <source>add library</source>
        <translation>ライブラリを追加</translation>
    </message>
    <message>
        <source>remove library</source>
        <translation>ライブラリを外す</translation>
    </message>
    <message>
        <source>rebuild
library/netlist</source>
        <translation>ライブラリを
再構築</translation>
    </message>
    <message>
        <source>remove selected
technology layer</source>
        <translation>テクノロジレイヤ
を外す</translation>
    </message>
    <message>
        <source>add new
technology layer</source>
        <translation>テクノロジレイヤ
を追加</translation>
    </message>
    <message>
        <source>technology
layer down</source>
        <translation>テクノロジ
レイヤを下へ</translation>
    </message>
    <message>
        <source>technology
layer up</source>
        <translation>テクノロジ
レイヤを上へ</translation>
    </message>
    <message>
        <source>show
connections</source>
        <translation>接続を
表示</translation>
    </message>
    <message>
        <source>crop sharp
angles</source>
        <translation>鋭角を
切り取る</translation>
    </message>
    <message>
        <source>punch with
selection</source>
        <translation>選択で
打ち抜く</translation>
    </message>
    <message>
        <source>set route
mode</source>
        <translation>配線
モード</translation>
    </message>
    <message>
        <source>route
adjust</source>
        <translation>配線を
調整</translation>
    </message>
    <message>
        <source>route 45°</source>
        <translation>45° 配線</translation>
    </message>
    <message>
        <source>route 90°</source>
        <translation>90° 配線</translation>
    </message>
    <message>
        <source>route fine</source>
        <translation>細かい配線</translation>
    </message>
    <message>
        <source>set node
mode</source>
        <translation>ノード
モード</translation>
    </message>
    <message>
        <source>build connections
+ extract netlist</source>
        <translation>接続構築と
ネットリスト抽出</translation>
    </message>
    <message>
        <source>extract netlist</source>
        <translation>ネットリスト抽出</translation>
    </message>
    <message>
        <source>save generated
netlist</source>
        <translation>抽出ネットリスト
を保存</translation>
    </message>
    <message>
        <source>LVS
(schematic)</source>
        <translation>LVS
(回路図)</translation>
    </message>
    <message>
        <source>compare
cell</source>
        <translation>セルを
比較</translation>
    </message>
    <message>
        <source>convert
to mesh</source>
        <translation>メッシュに
変換</translation>
    </message>
    <message>
        <source>crop with
selection</source>
        <translation>選択で
切り抜く</translation>
    </message>
    <message>
        <source>modify
corners</source>
        <translation>角を
変更</translation>
    </message>
    <message>
        <source>set cell
origin mode</source>
        <translation>セル原点
モード</translation>
    </message>
    <message>
        <source>closed path
to polygon</source>
        <translation>閉じたパスを
ポリゴンに</translation>
    </message>
    <message>
        <source>merge selection
to active layer</source>
        <translation>アクティブレイヤ
へマージ</translation>
    </message>
    <message>
        <source>sort layer
by number</source>
        <translation>レイヤを
番号順に</translation>
    </message>
    <message>
        <source>sort layer
by name</source>
        <translation>レイヤを
名前順に</translation>
    </message>
    <message>
        <source>sort layer
by 3d level</source>
        <translation>レイヤを
高さ順に</translation>
    </message>
    <message>
        <source>display layer
as block</source>
        <translation>レイヤを
ブロック表示</translation>
    </message>
    <message>
        <source>display layer
as list</source>
        <translation>レイヤを
リスト表示</translation>
    </message>
    <message>
        <source>previous cell</source>
        <translation>前のセル</translation>
    </message>
    <message>
        <source>strip empty
cells</source>
        <translation>空のセルを
除去</translation>
    </message>
    <message>
        <source>select cell
by name</source>
        <translation>名前で
セルを選ぶ</translation>
    </message>
    <message>
        <source>remove
cell arrays</source>
        <translation>セル配列を
解除</translation>
    </message>
    <message>
        <source>set
background</source>
        <translation>背景を
設定</translation>
    </message>
    <message>
        <source>clear current
background</source>
        <translation>現在の背景を
消去</translation>
    </message>
    <message>
        <source>clear all
backgrounds</source>
        <translation>全背景を
消去</translation>
    </message>
    <message>
        <source>place
background</source>
        <translation>背景を
配置</translation>
    </message>
    <message>
        <source>center
background</source>
        <translation>背景を
中央へ</translation>
    </message>
    <message>
        <source>set
color</source>
        <translation>色を
設定</translation>
    </message>
    <message>
        <source>choose
color</source>
        <translation>色を
選ぶ</translation>
    </message>
    <message>
        <source>preview
color</source>
        <translation>色の
プレビュー</translation>
    </message>
    <message>
        <source>remove not
orthogonal cellrefs</source>
        <translation>直交でない
セルを除去</translation>
    </message>
    <message>
        <source>remove scaled
cellrefs</source>
        <translation>倍率付き参照を
除去</translation>
    </message>
    <message>
        <source>barcode
code39</source>
        <translation>バーコード
Code 39</translation>
    </message>
    <message>
        <source>barcode
code39mod43</source>
        <translation>バーコード
Code 39 Mod 43</translation>
    </message>
    <message>
        <source>barcode
code128</source>
        <translation>バーコード
Code 128</translation>
    </message>
    <message>
        <source>barcode
code128A</source>
        <translation>バーコード
Code 128 A</translation>
    </message>
    <message>
        <source>barcode
code128B</source>
        <translation>バーコード
Code 128 B</translation>
    </message>
    <message>
        <source>barcode
code128C</source>
        <translation>バーコード
Code 128 C</translation>
    </message>
    <message>
        <source>barcode
datamatrix</source>
        <translation>バーコード
Datamatrix</translation>
    </message>
    <message>
        <source>paint details
level 5</source>
        <translation>詳細表示
レベル 5</translation>
    </message>
    <message>
        <source>paint details
level 4</source>
        <translation>詳細表示
レベル 4</translation>
    </message>
    <message>
        <source>paint details
level 3</source>
        <translation>詳細表示
レベル 3</translation>
    </message>
    <message>
        <source>paint details
level 2</source>
        <translation>詳細表示
レベル 2</translation>
    </message>
    <message>
        <source>paint details
level 1</source>
        <translation>詳細表示
レベル 1</translation>
    </message>
    <message>
        <source>paint details
all</source>
        <translation>詳細表示
すべて</translation>
    </message>
    <message>
        <source>paint details
auto</source>
        <translation>詳細表示
自動</translation>
    </message>
    <message>
        <source>open
schematic</source>
        <translation>回路図を
開く</translation>
    </message>
    <message>
        <source>open
layout</source>
        <translation>レイアウトを
開く</translation>
    </message>
    <message>
        <source>set bus
mode</source>
        <translation>バス
モード</translation>
    </message>
    <message>
        <source>delete sheet</source>
        <translation>シートを削除</translation>
    </message>
    <message>
        <source>set sheet
name</source>
        <translation>シート名を
設定</translation>
    </message>
    <message>
        <source>new sheet</source>
        <translation>新規シート</translation>
    </message>
    <message>
        <source>set text
mode</source>
        <translation>テキスト
モード</translation>
    </message>
    <message>
        <source>set arc
mode</source>
        <translation>円弧
モード</translation>
    </message>
    <message>
        <source>set circle
mode</source>
        <translation>円
モード</translation>
    </message>
    <message>
        <source>set rect
mode</source>
        <translation>長方形
モード</translation>
    </message>
    <message>
        <source>set line
mode</source>
        <translation>線
モード</translation>
    </message>
    <message>
        <source>set busport
mode</source>
        <translation>バスポート
モード</translation>
    </message>
    <message>
        <source>set port
mode</source>
        <translation>ポート
モード</translation>
    </message>
    <message>
        <source>set label
mode</source>
        <translation>ラベル
モード</translation>
    </message>
    <message>
        <source>set wire
mode</source>
        <translation>ワイヤ
モード</translation>
    </message>
    <message>
        <source>remove
library</source>
        <translation>ライブラリを
外す</translation>
    </message>
    <message>
        <source>new component</source>
        <translation>新規コンポーネント</translation>
    </message>
    <message>
        <source>edit
component</source>
        <translation>コンポーネントを
編集</translation>
    </message>
    <message>
        <source>select
library</source>
        <translation>ライブラリを
選ぶ</translation>
    </message>
    <message>
        <source>set ground
mode</source>
        <translation>グランド
モード</translation>
    </message>
    <message>
        <source>set default
color</source>
        <translation>既定の色を
設定</translation>
    </message>
    <message>
        <source>edit
item</source>
        <translation>項目を
編集</translation>
    </message>
    <message>
        <source>copy to
layout</source>
        <translation>レイアウトへ
コピー</translation>
    </message>
    <message>
        <source>use as
component</source>
        <translation>コンポーネントとして
使用</translation>
    </message>
    <message>
        <source>zoom full</source>
        <translation>全体表示</translation>
    </message>
    <message>
        <source>update file</source>
        <translation>ファイルで更新</translation>
    </message>
    <message>
        <source>execute</source>
        <translation>実行</translation>
    </message>
    <message>
        <source>create/register
OpenAccess lib</source>
        <translation>OpenAccess
ライブラリ作成</translation>
    </message>
    <message>
        <source>set working
library</source>
        <translation>作業ライブラリ
を設定</translation>
    </message>
    <message>
        <source>read
layer.map</source>
        <translation>layer.map を
読む</translation>
    </message>
    <message>
        <source>about
OpenAccess</source>
        <translation>OpenAccess
について</translation>
    </message>
    <message>
        <source>load OpenAccess
netlist</source>
        <translation>OA ネットリスト
を読み込む</translation>
    </message>
    <message>
        <source>OpenAccess
view open</source>
        <translation>OpenAccess
ビューを開く</translation>
    </message>
    <message>
        <source>OpenAccess
cell info</source>
        <translation>OpenAccess
セル情報</translation>
    </message>
    <message>
        <source>add OpenAccess
library</source>
        <translation>OA ライブラリ追加</translation>
    </message>
    <message>
        <source>toggle display
text</source>
        <translation>テキスト表示
切り替え</translation>
    </message>
    <message>
        <source>toggle display
cell refs</source>
        <translation>セル参照表示
切り替え</translation>
    </message>
    <message>
        <source>auto placement
background</source>
        <translation>背景を
自動配置</translation>
    </message>
    <message>
        <source>background
show all</source>
        <translation>背景をすべて
表示</translation>
    </message>
    <message>
        <source>background
show all in cell</source>
        <translation>背景をセル内に
すべて表示</translation>
    </message>
    <message>
        <source>background
hide all</source>
        <translation>背景をすべて
隠す</translation>
    </message>
    <message>
        <source>background
show</source>
        <translation>背景を
表示</translation>
    </message>
    <message>
        <source>background
show in cell</source>
        <translation>背景をセルに
表示</translation>
    </message>
    <message>
        <source>background
hide</source>
        <translation>背景を
隠す</translation>
    </message>
    <message>
        <source>component
info</source>
        <translation>コンポーネントの
情報</translation>
    </message>
    <message>
        <source>flat with
dialog</source>
        <translation>設定付き
フラット化</translation>
    </message>
    <message>
        <source>group with
dialog</source>
        <translation>設定付き
グループ</translation>
    </message>
    <message>
        <source>RLC-extraction</source>
        <translation>RLC 抽出</translation>
    </message>
    <message>
        <source>Attributes</source>
        <translation>属性</translation>
    </message>
    <message>
        <source>More Options</source>
        <translation>詳細オプション</translation>
    </message>
    <message>
        <source>drc: density</source>
        <translation>DRC: 密度</translation>
    </message>
    <message>
        <source>remove
overlap</source>
        <translation>重なりを
除去</translation>
    </message>
    <message>
        <source>drc: self
intersection</source>
        <translation>DRC: 自己
交差</translation>
    </message>
    <message>
        <source>convert to lines</source>
        <translation>線に変換</translation>
    </message>
    <message>
        <source>separate layer</source>
        <translation>レイヤを分離</translation>
    </message>
    <message>
        <source>delete layer</source>
        <translation>レイヤを削除</translation>
    </message>
    <message>
        <source>delete text</source>
        <translation>テキストを削除</translation>
    </message>
    <message>
        <source>no zero width</source>
        <translation>幅 0 なし</translation>
    </message>
    <message>
        <source>library manager</source>
        <translation>ライブラリ管理</translation>
    </message>
    <message>
        <source>set place
mode</source>
        <translation>配置
モード</translation>
    </message>
    <message>
        <source>surround view
on/off</source>
        <translation>周囲の表示
オン/オフ</translation>
    </message>
    <message>
        <source>current view
in 3D</source>
        <translation>現在のビューを
3D で</translation>
    </message>
    <message>
        <source>import
layer settings</source>
        <translation>レイヤ設定を
インポート</translation>
    </message>
    <message>
        <source>import
component</source>
        <translation>コンポーネントを
インポート</translation>
    </message>
    <message>
        <source>barcode
QR-code</source>
        <translation>バーコード
QR コード</translation>
    </message>
    <message>
        <source>fracture
selection</source>
        <translation>選択を
分割</translation>
    </message>
    <message>
        <source>clear DRC
errors</source>
        <translation>DRC エラーを
消去</translation>
    </message>
    <message>
        <source>drc: width
dependent distance</source>
        <translation>DRC: 幅に
応じた間隔</translation>
    </message>
    <message>
        <source>review/edit
technology layer</source>
        <translation>テクノロジ
レイヤを編集</translation>
    </message>
    <message>
        <source>edit netlist</source>
        <translation>ネットリスト編集</translation>
    </message>
    <message>
        <source>LVS
(loaded netlist)</source>
        <translation>LVS
(読込リスト)</translation>
    </message>
    <message>
        <source>extract
component</source>
        <translation>コンポーネントを
抽出</translation>
    </message>
    <message>
        <source>extract component
manually</source>
        <translation>コンポーネントを手動で
抽出</translation>
    </message>
    <message>
        <source>delete extracted
devices</source>
        <translation>抽出デバイスを
削除</translation>
    </message>
    <message>
        <source>delete all
device infos</source>
        <translation>デバイス情報を
すべて削除</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>パターンを検索</translation>
    </message>
    <message>
        <source>delete zero
width paths</source>
        <translation>幅 0 のパスを
削除</translation>
    </message>
    <message>
        <source>open
text editor</source>
        <translation>テキストエディタ
を開く</translation>
    </message>
    <message>
        <source>remove violations
on a no-DRC layer</source>
        <translation>DRC 除外の
違反を除去</translation>
    </message>
    <message>
        <source>size layer</source>
        <translation>レイヤのサイズ調整</translation>
    </message>
    <message>
        <source>automatic
routing</source>
        <translation>自動
配線</translation>
    </message>
    <message>
        <source>automatic
placement</source>
        <translation>自動
配置</translation>
    </message>
    <message>
        <source>barcode
micro QR-code</source>
        <translation>バーコード
マイクロ QR</translation>
    </message>
    <message>
        <source>layer density</source>
        <translation>レイヤ密度</translation>
    </message>
    <message>
        <source>insert slots</source>
        <translation>スロットを挿入</translation>
    </message>
    <message>
        <source>separate holes</source>
        <translation>穴を分離</translation>
    </message>
    <message>
        <source>fill to density</source>
        <translation>密度まで充填</translation>
    </message>
    <message>
        <source>select labeled
shapes</source>
        <translation>ラベル付き図形
を選択</translation>
    </message>
    <message>
        <source>select element</source>
        <translation>要素を選択</translation>
    </message>
    <message>
        <source>select elements
in window</source>
        <translation>窓内の要素を
選択</translation>
    </message>
    <message>
        <source>add element
to selection</source>
        <translation>要素を選択に
追加</translation>
    </message>
    <message>
        <source>add window
to selection</source>
        <translation>窓を選択に
追加</translation>
    </message>
    <message>
        <source>double click
start Edit in Place</source>
        <translation>ダブルクリック:
その場で編集</translation>
    </message>
    <message>
        <source>double click
cell above</source>
        <translation>ダブルクリック:
上のセルへ</translation>
    </message>
    <message>
        <source>double click
properties</source>
        <translation>ダブルクリック:
プロパティ</translation>
    </message>
    <message>
        <source>source point</source>
        <translation>移動元の点</translation>
    </message>
    <message>
        <source>destination
point</source>
        <translation>移動先の点</translation>
    </message>
    <message>
        <source>copy</source>
        <translation>コピー</translation>
    </message>
    <message>
        <source>move</source>
        <translation>移動</translation>
    </message>
    <message>
        <source>add selected
shapes</source>
        <translation>選択図形を
追加</translation>
    </message>
    <message>
        <source>subtract
selected shapes</source>
        <translation>選択図形を
引く</translation>
    </message>
    <message>
        <source>point %1</source>
        <translation>%1 番目の点</translation>
    </message>
    <message>
        <source>end mode</source>
        <translation>モード終了</translation>
    </message>
    <message>
        <source>perpendicular
point</source>
        <translation>垂直な
点</translation>
    </message>
    <message>
        <source>abort</source>
        <translation>中止</translation>
    </message>
    <message>
        <source>clear last
point</source>
        <translation>最後の点を
消去</translation>
    </message>
    <message>
        <source>select single
form</source>
        <translation>一つの図形を
選択</translation>
    </message>
    <message>
        <source>select only this
form</source>
        <translation>選択を一つの
図形に替える</translation>
    </message>
    <message>
        <source>select forms
partly in window</source>
        <translation>窓に触れる図形
を選択</translation>
    </message>
    <message>
        <source>select forms
wholly in window</source>
        <translation>窓内の図形を
選択</translation>
    </message>
    <message>
        <source>select only forms
partly in window</source>
        <translation>窓に触れる図形
に替える</translation>
    </message>
    <message>
        <source>select only forms
wholly in window</source>
        <translation>窓内の図形に
替える</translation>
    </message>
    <message>
        <source>deselect single
form</source>
        <translation>一つの図形を
選択解除</translation>
    </message>
    <message>
        <source>deselect forms
partly in window</source>
        <translation>窓に触れる図形
を選択解除</translation>
    </message>
    <message>
        <source>deselect forms
wholly in window</source>
        <translation>窓内の図形を
選択解除</translation>
    </message>
    <message>
        <source>select all except
single form</source>
        <translation>一つの図形
以外を選択</translation>
    </message>
    <message>
        <source>select all except
partly in window</source>
        <translation>窓に触れる図形
以外を選択</translation>
    </message>
    <message>
        <source>select all except
wholly in window</source>
        <translation>窓内の図形
以外を選択</translation>
    </message>
    <message>
        <source>select point</source>
        <translation>点を選択</translation>
    </message>
    <message>
        <source>select points
in window</source>
        <translation>窓内の点を
選択</translation>
    </message>
    <message>
        <source>select only this
point</source>
        <translation>選択を一点に
替える</translation>
    </message>
    <message>
        <source>select only points
in window</source>
        <translation>窓内の点に
替える</translation>
    </message>
    <message>
        <source>select point+cells
in window</source>
        <translation>窓内の点とセル
を選択</translation>
    </message>
    <message>
        <source>deselect point</source>
        <translation>点を選択解除</translation>
    </message>
    <message>
        <source>deselect points
in window</source>
        <translation>窓内の点を
選択解除</translation>
    </message>
    <message>
        <source>select all except
single point</source>
        <translation>一点以外を
選択</translation>
    </message>
    <message>
        <source>select all except
in window</source>
        <translation>窓内以外を
選択</translation>
    </message>
    <message>
        <source>deselect point+cells
in window</source>
        <translation>窓内の点とセル
を選択解除</translation>
    </message>
    <message>
        <source>select single
cell</source>
        <translation>一つのセルを
選択</translation>
    </message>
    <message>
        <source>select cells
in window</source>
        <translation>窓内のセルを
選択</translation>
    </message>
    <message>
        <source>next
cell</source>
        <translation>次の
セル</translation>
    </message>
    <message>
        <source>select only this
cell</source>
        <translation>選択を一つの
セルに替える</translation>
    </message>
    <message>
        <source>select only cells
in window</source>
        <translation>窓内のセルに
替える</translation>
    </message>
    <message>
        <source>deselect single
cell</source>
        <translation>一つのセルを
選択解除</translation>
    </message>
    <message>
        <source>deselect cells
in window</source>
        <translation>窓内のセルを
選択解除</translation>
    </message>
    <message>
        <source>select all except
single cell</source>
        <translation>一つのセル
以外を選択</translation>
    </message>
    <message>
        <source>Box: 1st corner</source>
        <translation>ボックス: 1 番目の角</translation>
    </message>
    <message>
        <source>Box: center</source>
        <translation>ボックス: 中心</translation>
    </message>
    <message>
        <source>Box: 2nd corner</source>
        <translation>ボックス: 2 番目の角</translation>
    </message>
    <message>
        <source>square</source>
        <translation>正方形</translation>
    </message>
    <message>
        <source>centered
box</source>
        <translation>中心から
ボックス</translation>
    </message>
    <message>
        <source>centered
square</source>
        <translation>中心から
正方形</translation>
    </message>
    <message>
        <source>Polygon:
point %1</source>
        <translation>ポリゴン:
%1 番目の点</translation>
    </message>
    <message>
        <source>close polygon</source>
        <translation>ポリゴンを閉じる</translation>
    </message>
    <message>
        <source>double click
close polygon</source>
        <translation>ダブルクリック:
ポリゴンを閉じる</translation>
    </message>
    <message>
        <source>Cellref:
origin</source>
        <translation>セル参照:
原点</translation>
    </message>
    <message>
        <source>rotate
ccw</source>
        <translation>左へ
回転</translation>
    </message>
    <message>
        <source>rotate
cw</source>
        <translation>右へ
回転</translation>
    </message>
    <message>
        <source>mirror</source>
        <translation>反転</translation>
    </message>
    <message>
        <source>CellrefArray:
origin</source>
        <translation>セル配列:
原点</translation>
    </message>
    <message>
        <source>CellrefArray:
spacing</source>
        <translation>セル配列:
間隔</translation>
    </message>
    <message>
        <source>Text: origin</source>
        <translation>テキスト: 原点</translation>
    </message>
    <message>
        <source>Path:
point %1</source>
        <translation>パス:
%1 番目の点</translation>
    </message>
    <message>
        <source>free hand</source>
        <translation>フリーハンド</translation>
    </message>
    <message>
        <source>next path</source>
        <translation>次のパス</translation>
    </message>
    <message>
        <source>double click
next path</source>
        <translation>ダブルクリック:
次のパス</translation>
    </message>
    <message>
        <source>show node</source>
        <translation>ノードを表示</translation>
    </message>
    <message>
        <source>Ruler: origin</source>
        <translation>ルーラー: 原点</translation>
    </message>
    <message>
        <source>perpendicular
measurement</source>
        <translation>垂直に
測定</translation>
    </message>
    <message>
        <source>make ruler
permanent</source>
        <translation>ルーラーを
残す</translation>
    </message>
    <message>
        <source>Length:
point %1</source>
        <translation>長さ:
%1 番目の点</translation>
    </message>
    <message>
        <source>next length</source>
        <translation>次の長さ</translation>
    </message>
    <message>
        <source>measure distance
to element</source>
        <translation>要素までの
距離を測る</translation>
    </message>
    <message>
        <source>Angle: center</source>
        <translation>角度: 中心</translation>
    </message>
    <message>
        <source>Angle: set
first angle</source>
        <translation>角度: 最初の
角度を設定</translation>
    </message>
    <message>
        <source>Circle fit:
point %1</source>
        <translation>円合わせ:
%1 番目の点</translation>
    </message>
    <message>
        <source>fit to circle</source>
        <translation>円に合わせる</translation>
    </message>
    <message>
        <source>Circle: 1st corner</source>
        <translation>円: 1 番目の角</translation>
    </message>
    <message>
        <source>2nd corner</source>
        <translation>2 番目の角</translation>
    </message>
    <message>
        <source>Circle in square</source>
        <translation>正方形内の円</translation>
    </message>
    <message>
        <source>Ellipse</source>
        <translation>楕円</translation>
    </message>
    <message>
        <source>Spiral: center</source>
        <translation>らせん: 中心</translation>
    </message>
    <message>
        <source>set start radius</source>
        <translation>開始半径を設定</translation>
    </message>
    <message>
        <source>set end radius</source>
        <translation>終了半径を設定</translation>
    </message>
    <message>
        <source>Circle: center</source>
        <translation>円: 中心</translation>
    </message>
    <message>
        <source>set radius</source>
        <translation>半径を設定</translation>
    </message>
    <message>
        <source>Sector: center</source>
        <translation>扇形: 中心</translation>
    </message>
    <message>
        <source>set arc</source>
        <translation>弧を設定</translation>
    </message>
    <message>
        <source>Arc: center</source>
        <translation>円弧: 中心</translation>
    </message>
    <message>
        <source>Polygon Arc:
center</source>
        <translation>ポリゴン円弧:
中心</translation>
    </message>
    <message>
        <source>set start</source>
        <translation>開始点を設定</translation>
    </message>
    <message>
        <source>Bezier2:
start</source>
        <translation>2次ベジェ:
開始点</translation>
    </message>
    <message>
        <source>set end</source>
        <translation>終了点を設定</translation>
    </message>
    <message>
        <source>set bezier
point</source>
        <translation>ベジェ点を
設定</translation>
    </message>
    <message>
        <source>Bezier3:
start</source>
        <translation>3次ベジェ:
開始点</translation>
    </message>
    <message>
        <source>set bezier
start point</source>
        <translation>開始側の
ベジェ点</translation>
    </message>
    <message>
        <source>set bezier
end point</source>
        <translation>終了側の
ベジェ点</translation>
    </message>
    <message>
        <source>-&gt; zoom in
&lt;- zoom out</source>
        <translation>-&gt; 拡大
&lt;- 縮小</translation>
    </message>
    <message>
        <source>Mirror:
point %1</source>
        <translation>反転:
%1 番目の点</translation>
    </message>
    <message>
        <source>axis mirror</source>
        <translation>軸で反転</translation>
    </message>
    <message>
        <source>copy mirror</source>
        <translation>コピーして反転</translation>
    </message>
    <message>
        <source>axis
copy mirror</source>
        <translation>軸で反転
コピー</translation>
    </message>
    <message>
        <source>Move X: source
point</source>
        <translation>X 移動: 移動元
の点</translation>
    </message>
    <message>
        <source>set destination
point</source>
        <translation>移動先の点を
設定</translation>
    </message>
    <message>
        <source>Move Y: source
point</source>
        <translation>Y 移動: 移動元
の点</translation>
    </message>
    <message>
        <source>Move: source
point</source>
        <translation>移動: 移動元の
点</translation>
    </message>
    <message>
        <source>perpendicular
move</source>
        <translation>垂直に
移動</translation>
    </message>
    <message>
        <source>move point:
this element</source>
        <translation>点の移動:
この要素</translation>
    </message>
    <message>
        <source>open point
dialog</source>
        <translation>点のダイアログ
を開く</translation>
    </message>
    <message>
        <source>next element</source>
        <translation>次の要素</translation>
    </message>
    <message>
        <source>move to</source>
        <translation>ここへ移動</translation>
    </message>
    <message>
        <source>insert point
via mouse</source>
        <translation>マウスで点を
挿入</translation>
    </message>
    <message>
        <source>insert point
via dialog</source>
        <translation>ダイアログで点
を挿入</translation>
    </message>
    <message>
        <source>insert point</source>
        <translation>点を挿入</translation>
    </message>
    <message>
        <source>move edge
via mouse</source>
        <translation>マウスで辺を
移動</translation>
    </message>
    <message>
        <source>move edge
via dialog</source>
        <translation>ダイアログで辺
を移動</translation>
    </message>
    <message>
        <source>set cell
origin</source>
        <translation>セル原点を
設定</translation>
    </message>
    <message>
        <source>Rotate:
center</source>
        <translation>回転:
中心</translation>
    </message>
    <message>
        <source>Rotate graphically:
center</source>
        <translation>図で回転:
中心</translation>
    </message>
    <message>
        <source>copy rotate</source>
        <translation>コピーして回転</translation>
    </message>
    <message>
        <source>Rotate
with x-axis</source>
        <translation>x 軸を基準に
回転</translation>
    </message>
    <message>
        <source>Rotate graphically:
1st angle</source>
        <translation>図で回転:
1 番目の角度</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>回転</translation>
    </message>
    <message>
        <source>Rotate
perpendicular</source>
        <translation>垂直に
回転</translation>
    </message>
    <message>
        <source>Copy: source
point</source>
        <translation>コピー: 元の
点</translation>
    </message>
    <message>
        <source>copy by</source>
        <translation>指定量コピー</translation>
    </message>
    <message>
        <source>perpendicular
copy</source>
        <translation>垂直に
コピー</translation>
    </message>
    <message>
        <source>repeat copy</source>
        <translation>コピーを繰り返す</translation>
    </message>
    <message>
        <source>Cut:
point %1</source>
        <translation>カット:
%1 番目の点</translation>
    </message>
    <message>
        <source>cut</source>
        <translation>カット</translation>
    </message>
    <message>
        <source>perpendicular
cut</source>
        <translation>垂直に
カット</translation>
    </message>
    <message>
        <source>Scale: set origin</source>
        <translation>拡大縮小: 原点</translation>
    </message>
    <message>
        <source>set source
point</source>
        <translation>元の点を
設定</translation>
    </message>
    <message>
        <source>Properties:
open dialog</source>
        <translation>プロパティ:
開く</translation>
    </message>
    <message>
        <source>choose
from list</source>
        <translation>リストから
選ぶ</translation>
    </message>
    <message>
        <source>next
element</source>
        <translation>次の
要素</translation>
    </message>
    <message>
        <source>Properties:
basic editing</source>
        <translation>プロパティ:
基本編集</translation>
    </message>
    <message>
        <source>Align:
1st point</source>
        <translation>整列:
1 番目の点</translation>
    </message>
    <message>
        <source>Align:
2nd point</source>
        <translation>整列:
2 番目の点</translation>
    </message>
    <message>
        <source>center
point</source>
        <translation>中心の
点</translation>
    </message>
    <message>
        <source>center at</source>
        <translation>ここを中央に</translation>
    </message>
    <message>
        <source>align left</source>
        <translation>左に揃える</translation>
    </message>
    <message>
        <source>align at</source>
        <translation>ここに揃える</translation>
    </message>
    <message>
        <source>align right</source>
        <translation>右に揃える</translation>
    </message>
    <message>
        <source>align top</source>
        <translation>上に揃える</translation>
    </message>
    <message>
        <source>align bottom</source>
        <translation>下に揃える</translation>
    </message>
    <message>
        <source>align value:
fixed point</source>
        <translation>値に揃える:
固定点</translation>
    </message>
    <message>
        <source>set moving point</source>
        <translation>移動する点</translation>
    </message>
    <message>
        <source>cross section:
point %1</source>
        <translation>断面:
%1 番目の点</translation>
    </message>
    <message>
        <source>perpendicular
cross section</source>
        <translation>垂直な
断面</translation>
    </message>
    <message>
        <source>move
image</source>
        <translation>画像を
移動</translation>
    </message>
    <message>
        <source>rotate
image</source>
        <translation>画像を
回転</translation>
    </message>
    <message>
        <source>scale
image</source>
        <translation>画像を
拡大縮小</translation>
    </message>
    <message>
        <source>shear
image</source>
        <translation>画像を
せん断</translation>
    </message>
    <message>
        <source>select
color</source>
        <translation>色を
選ぶ</translation>
    </message>
    <message>
        <source>image point</source>
        <translation>画像の点</translation>
    </message>
    <message>
        <source>design point</source>
        <translation>デザインの点</translation>
    </message>
    <message>
        <source>auto align</source>
        <translation>自動で合わせる</translation>
    </message>
    <message>
        <source>cell
edit in place</source>
        <translation>セルをその場で
編集</translation>
    </message>
    <message>
        <source>choose cell
from list</source>
        <translation>リストから
セルを選ぶ</translation>
    </message>
    <message>
        <source>Barcode:
1st corner</source>
        <translation>バーコード:
1 番目の角</translation>
    </message>
    <message>
        <source>Barcode:
2nd corner</source>
        <translation>バーコード:
2 番目の角</translation>
    </message>
    <message>
        <source>read
barcode</source>
        <translation>バーコードを
読む</translation>
    </message>
    <message>
        <source>netlist
link</source>
        <translation>ネットリスト
リンク</translation>
    </message>
    <message>
        <source>place:
origin</source>
        <translation>配置:
原点</translation>
    </message>
    <message>
        <source>start route</source>
        <translation>配線を開始</translation>
    </message>
    <message>
        <source>level up</source>
        <translation>上のレベル</translation>
    </message>
    <message>
        <source>level down</source>
        <translation>下のレベル</translation>
    </message>
    <message>
        <source>label node</source>
        <translation>ノードに名前</translation>
    </message>
    <message>
        <source>box</source>
        <translation>ボックス</translation>
    </message>
    <message>
        <source>vias up</source>
        <translation>ビアを上へ</translation>
    </message>
    <message>
        <source>vias down</source>
        <translation>ビアを下へ</translation>
    </message>
    <message>
        <source>add new
point</source>
        <translation>新しい点を
追加</translation>
    </message>
    <message>
        <source>end route</source>
        <translation>配線を終了</translation>
    </message>
    <message>
        <source>R extraction
choose shape</source>
        <translation>R 抽出:
図形を選ぶ</translation>
    </message>
    <message>
        <source>R extraction
port 1</source>
        <translation>R 抽出:
ポート 1</translation>
    </message>
    <message>
        <source>R extraction
port 2</source>
        <translation>R 抽出:
ポート 2</translation>
    </message>
    <message>
        <source>DRC: 1st corner</source>
        <translation>DRC: 1 番目の角</translation>
    </message>
    <message>
        <source>DRC: 2nd corner</source>
        <translation>DRC: 2 番目の角</translation>
    </message>
    <message>
        <source>place port
on active layer</source>
        <translation>アクティブレイヤ
にポートを配置</translation>
    </message>
    <message>
        <source>start wire</source>
        <translation>ワイヤを開始</translation>
    </message>
    <message>
        <source>next point</source>
        <translation>次の点</translation>
    </message>
    <message>
        <source>exit wire</source>
        <translation>ワイヤを終了</translation>
    </message>
    <message>
        <source>leave wires</source>
        <translation>配線を残す</translation>
    </message>
    <message>
        <source>change way</source>
        <translation>経路を変更</translation>
    </message>
    <message>
        <source>start bus</source>
        <translation>バスを開始</translation>
    </message>
    <message>
        <source>exit bus</source>
        <translation>バスを終了</translation>
    </message>
    <message>
        <source>place port</source>
        <translation>ポートを配置</translation>
    </message>
    <message>
        <source>place bus port</source>
        <translation>バスポートを配置</translation>
    </message>
    <message>
        <source>line
enter point</source>
        <translation>線:
点を入力</translation>
    </message>
    <message>
        <source>line
exit</source>
        <translation>線:
終了</translation>
    </message>
    <message>
        <source>rectangle:
1st point</source>
        <translation>長方形:
1 番目の点</translation>
    </message>
    <message>
        <source>rectangle:
2nd point</source>
        <translation>長方形:
2 番目の点</translation>
    </message>
    <message>
        <source>circle:
1st point</source>
        <translation>円:
1 番目の点</translation>
    </message>
    <message>
        <source>circle:
2nd point</source>
        <translation>円:
2 番目の点</translation>
    </message>
    <message>
        <source>arc: center</source>
        <translation>円弧: 中心</translation>
    </message>
    <message>
        <source>arc: 1st point</source>
        <translation>円弧: 1 番目の点</translation>
    </message>
    <message>
        <source>arc: 2nd point</source>
        <translation>円弧: 2 番目の点</translation>
    </message>
    <message>
        <source>place text</source>
        <translation>テキストを配置</translation>
    </message>
    <message>
        <source>polygon
enter point</source>
        <translation>ポリゴン:
点を入力</translation>
    </message>
    <message>
        <source>polygon
close</source>
        <translation>ポリゴン:
閉じる</translation>
    </message>
    <message>
        <source>place ground</source>
        <translation>グランドを配置</translation>
    </message>
    <message>
        <source>show in layout:
component/node</source>
        <translation>コンポーネント/ノードを
レイアウトに表示</translation>
    </message>
    <message>
        <source>set new
label origin</source>
        <translation>ラベルの新しい
原点</translation>
    </message>
    <message>
        <source>set new
origin</source>
        <translation>新しい
原点</translation>
    </message>
    <message>
        <source>perpendicular</source>
        <translation>垂直</translation>
    </message>
</context>
<context>
    <name>mouseWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>フォーム</translation>
    </message>
</context>
<context>
    <name>moveByDialog</name>
    <message>
        <source>Move By</source>
        <translation>指定量だけ移動</translation>
    </message>
    <message>
        <source>movement</source>
        <translation>移動</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>multiToolButton</name>
    <message>
        <source>&lt;p&gt;Select a subfunction.&lt;/p&gt;</source>
        <translation>&lt;p&gt;機能を選んでください。&lt;/p&gt;</translation>
    </message>
</context>
<context>
    <name>mwx</name>
    <message>
        <source>Open of MWX-File</source>
        <translation>MWX ファイルを開く</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>There is no schematic in the file.</source>
        <translation>ファイルに回路図がありません。</translation>
    </message>
    <message>
        <source>Save of MWX-File</source>
        <translation>MWX ファイルの保存</translation>
    </message>
    <message>
        <source>sheet requires not served component</source>
        <translation>シートに必要なコンポーネントがありません</translation>
    </message>
    <message>
        <source>The end of the file is missing.</source>
        <translation>ファイルの終わりがありません。</translation>
    </message>
</context>
<context>
    <name>namedLayers</name>
    <message>
        <source>Add layer</source>
        <translation>レイヤを追加</translation>
    </message>
    <message>
        <source>unknown layer</source>
        <translation>不明なレイヤ</translation>
    </message>
    <message>
        <source>The number of a layer without a name belongs to another one of the file now.</source>
        <translation>名前のないレイヤーの番号は、今はファイルの別のレイヤーのものです。</translation>
    </message>
</context>
<context>
    <name>netDock</name>
    <message>
        <source>Netlist</source>
        <translation>ネットリスト</translation>
    </message>
</context>
<context>
    <name>netListComparison</name>
    <message>
        <source>different parameter %1</source>
        <translation>パラメータの違い %1</translation>
    </message>
    <message>
        <source>%1 is %2, not %3</source>
        <translation>%1 は %3 ではなく %2</translation>
    </message>
    <message>
        <source>its cell is %1, not %2</source>
        <translation>セルは %2 ではなく %1</translation>
    </message>
    <message>
        <source>on %1, not on %2</source>
        <translation>%2 ではなく %1 に接続</translation>
    </message>
    <message>
        <source>(%1 in the layout)</source>
        <translation>(レイアウトでは %1)</translation>
    </message>
    <message>
        <source>(in %1 places)</source>
        <translation>(%1 か所)</translation>
    </message>
    <message>
        <source>(%1 pins)</source>
        <translation>(ピン %1 個)</translation>
    </message>
    <message>
        <source>its label is on %1</source>
        <translation>ラベルは %1 の上にあります</translation>
    </message>
    <message>
        <source>(All W and L of the netlist are %1 times those of the layout.)</source>
        <translation>(ネットリストの W と L はすべて、レイアウトの %1 倍です。)</translation>
    </message>
    <message>
        <source>additional external node %1</source>
        <translation>余分な外部ノード %1</translation>
    </message>
    <message>
        <source>double devicename %1</source>
        <translation>重複したデバイス名 %1</translation>
    </message>
    <message>
        <source>different %1 in one cell %2/%3</source>
        <translation>同じセルで %1 が違います %2/%3</translation>
    </message>
    <message>
        <source>different device names %1/%2</source>
        <translation>デバイス名の違い %1/%2</translation>
    </message>
    <message>
        <source>missing connection %1/%2</source>
        <translation>接続がありません %1/%2</translation>
    </message>
    <message>
        <source>additional connection %1/%2</source>
        <translation>余分な接続 %1/%2</translation>
    </message>
    <message>
        <source>misconnection %1/%2</source>
        <translation>誤った接続 %1/%2</translation>
    </message>
    <message>
        <source>connection missing %1/%2</source>
        <translation>接続がありません %1/%2</translation>
    </message>
    <message>
        <source>missing device %1</source>
        <translation>デバイスがありません %1</translation>
    </message>
    <message>
        <source>additional device %1</source>
        <translation>余分なデバイス %1</translation>
    </message>
    <message>
        <source>additional cell %1</source>
        <translation>余分なセル %1</translation>
    </message>
    <message>
        <source>%2 additional cells %1</source>
        <translation>%2 個の余分なセル %1</translation>
    </message>
    <message>
        <source>external node %1 not labeled</source>
        <translation>外部ノード %1 にラベルがありません</translation>
    </message>
    <message>
        <source>nodes %1 and %2 are joined</source>
        <translation>ノード %1 と %2 がつながっています</translation>
    </message>
    <message>
        <source>nodes %1 and %2 are joined by the diffusion of %3</source>
        <translation>ノード %1 と %2 が %3 の拡散層でつながっています</translation>
    </message>
    <message>
        <source>different model in one cell %1/%2</source>
        <translation>同じセルでモデルが違います %1/%2</translation>
    </message>
    <message>
        <source>(%1 in the netlist)</source>
        <translation>(ネットリストでは %1)</translation>
    </message>
</context>
<context>
    <name>netListModule</name>
    <message>
        <source>all supported Netlists</source>
        <translation>対応するすべてのネットリスト</translation>
    </message>
    <message>
        <source>model %1 is not known: its devices may be of another kind</source>
        <translation>モデル %1 は不明です。そのデバイスは別の種類かもしれません</translation>
    </message>
    <message>
        <source>(taken for %1)</source>
        <translation>(%1 として扱いました)</translation>
    </message>
    <message>
        <source> or </source>
        <translation> または </translation>
    </message>
    <message>
        <source>the netlist doesn&apos;t define %1, so its connections are not compared</source>
        <translation>ネットリストが %1 を定義していないため、その接続は比較されません</translation>
    </message>
    <message>
        <source>order of pins only guessed %1</source>
        <translation>ピンの順序は推測にすぎません %1</translation>
    </message>
    <message>
        <source>(The layout or its netlist has changed since.)</source>
        <translation>(その後、レイアウトかそのネットリストが変わりました。)</translation>
    </message>
    <message>
        <source>%1 and %2 join wherever they cross: no via layer lies between them.</source>
        <translation>%1 と %2 は交差するところですべてつながります。間にビアのレイヤがありません。</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>すべてのファイル</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>はい</translation>
    </message>
    <message>
        <source>No</source>
        <translation>いいえ</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
    <message>
        <source>A netlist exists! Do you want to delete it?</source>
        <translation>ネットリストがあります。削除しますか?</translation>
    </message>
    <message>
        <source>Load Netlist</source>
        <translation>ネットリストを読み込む</translation>
    </message>
    <message>
        <source>Rebuild Library</source>
        <translation>ライブラリを再構築</translation>
    </message>
    <message>
        <source>Number of connections does not match</source>
        <translation>接続の数が一致しません</translation>
    </message>
    <message>
        <source>empty cell added</source>
        <translation>空のセルを追加しました</translation>
    </message>
    <message>
        <source>Library file does not contain cell</source>
        <translation>ライブラリファイルにセルがありません</translation>
    </message>
    <message>
        <source>Macros of received libraries are not run</source>
        <translation>受け取ったライブラリのマクロは実行されません</translation>
    </message>
    <message>
        <source>use library</source>
        <translation>使用するライブラリ</translation>
    </message>
    <message>
        <source>Can not open File </source>
        <translation>ファイルを開けません: </translation>
    </message>
    <message>
        <source>use Cell</source>
        <translation>使用するセル</translation>
    </message>
    <message>
        <source>Loading netlist:</source>
        <translation>ネットリストの読み込み:</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Can not open partlist %1.</source>
        <translation>部品表 %1 を開けません。</translation>
    </message>
    <message>
        <source>Fileformat not supported.</source>
        <translation>未対応のファイル形式です。</translation>
    </message>
    <message>
        <source>The file holds no netlist.</source>
        <translation>ファイルにネットリストがありません。</translation>
    </message>
    <message>
        <source>Existing netlist was replaced.</source>
        <translation>既存のネットリストを置き換えました。</translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation>ネットリスト</translation>
    </message>
    <message>
        <source>Automatic Placement</source>
        <translation>自動配置</translation>
    </message>
    <message>
        <source>Show Connections</source>
        <translation>接続を表示</translation>
    </message>
    <message>
        <source>Route 90</source>
        <translation>90 配線</translation>
    </message>
    <message>
        <source>Route 45</source>
        <translation>45 配線</translation>
    </message>
    <message>
        <source>Route Fine</source>
        <translation>細かい配線</translation>
    </message>
    <message>
        <source>Route Adjust</source>
        <translation>配線を調整</translation>
    </message>
    <message>
        <source>Automatic Routing</source>
        <translation>自動配線</translation>
    </message>
    <message>
        <source>build connections</source>
        <translation>接続を構築</translation>
    </message>
    <message>
        <source>set node mode</source>
        <translation>ノードモード</translation>
    </message>
    <message>
        <source>Save Netlist</source>
        <translation>ネットリストを保存</translation>
    </message>
    <message>
        <source>Netlist saved as %1: %2</source>
        <translation>ネットリストを %1 として保存しました: %2</translation>
    </message>
    <message>
        <source>unknown netlist format</source>
        <translation>不明なネットリスト形式</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>エラー: 処理中です。お待ちください。</translation>
    </message>
    <message>
        <source>Automatic Router</source>
        <translation>自動配線</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Error: The connections could not be built.</source>
        <translation>エラー: 接続を構築できませんでした。</translation>
    </message>
    <message>
        <source>build connectivity started</source>
        <translation>接続の構築を開始しました</translation>
    </message>
    <message>
        <source>build connectivity finished</source>
        <translation>接続の構築が終わりました</translation>
    </message>
    <message>
        <source>No extracted netlist.</source>
        <translation>抽出したネットリストがありません。</translation>
    </message>
    <message>
        <source>No netlist.</source>
        <translation>ネットリストがありません。</translation>
    </message>
    <message>
        <source>No errors.</source>
        <translation>エラーはありません。</translation>
    </message>
    <message>
        <source>device without component %1</source>
        <translation>コンポーネントのないデバイス %1</translation>
    </message>
    <message>
        <source>No netlist loaded.</source>
        <translation>読み込んだネットリストがありません。</translation>
    </message>
    <message>
        <source>No netlist from schematic.</source>
        <translation>回路図のネットリストがありません。</translation>
    </message>
    <message>
        <source>Changing Netlist %1</source>
        <translation>ネットリスト %1 の変更</translation>
    </message>
    <message>
        <source>Changing Netlist Device &quot;%1&quot; (%2)</source>
        <translation>ネットリストのデバイス「%1」(%2) の変更</translation>
    </message>
    <message>
        <source>A cell can&apos;t be placed in itself</source>
        <translation>セルを自身の中に配置することはできません</translation>
    </message>
    <message>
        <source>Commands in texts of components were not carried out: they ask for too much.</source>
        <translation>コンポーネントのテキスト内のコマンドは、要求する内容が多すぎるため実行されませんでした。</translation>
    </message>
    <message>
        <source>symbol without the ports of its sheet %1</source>
        <translation>シートのポートがないシンボル %1</translation>
    </message>
    <message>
        <source>The netlist lacks devices or statements that this format has no text for.</source>
        <translation>この形式にテキストがないデバイスまたは文は、ネットリストに含まれていません。</translation>
    </message>
    <message>
        <source>The layout was busy: the netlist lacks the last changes of the schematic.</source>
        <translation>レイアウトが処理中だったため、回路図の最後の変更はネットリストに含まれていません。</translation>
    </message>
    <message>
        <source>Not placed: %1. Cells with shapes on the step and repeat layer (%2) are digital.</source>
        <translation>未配置: %1。ステップアンドリピートのレイヤ (%2) に図形があるセルはデジタルです。</translation>
    </message>
    <message>
        <source>%1 can be placed when its cell %2 is drawn.</source>
        <translation>%1 は、セル %2 を描くと配置できます。</translation>
    </message>
    <message>
        <source>Not placed: %1. Devices without a layout cell: %2.</source>
        <translation>未配置: %1。レイアウトセルのないデバイス: %2。</translation>
    </message>
    <message>
        <source>no layout cell</source>
        <translation>レイアウトセルなし</translation>
    </message>
    <message>
        <source>value %1 of %2 is not compared</source>
        <translation>%2 の値 %1 は比較されません</translation>
    </message>
    <message>
        <source>devices in the included file %1 are not compared</source>
        <translation>インクルードファイル %1 内の素子は比較されません</translation>
    </message>
    <message>
        <source>(The included file %1 could not be opened.)</source>
        <translation>（インクルードファイル %1 を開けませんでした。）</translation>
    </message>
    <message>
        <source>(The cell %1 was taken for a part of devices.)</source>
        <translation>（セル %1 は素子の一部と見なされました。）</translation>
    </message>
    <message>
        <source>(The label %1 is on %2 conductors, which count as connected.)</source>
        <translation>(ラベル %1 は %2 個の導体上にあり、それらは接続されているものとみなされます。)</translation>
    </message>
    <message>
        <source>The file no longer has this netlist.</source>
        <translation>このネットリストはもうファイルにありません。</translation>
    </message>
    <message>
        <source>The cell %1 is now called %2, as in the netlist.</source>
        <translation>セル %1 の名前は、ネットリストと同じ %2 になりました。</translation>
    </message>
    <message>
        <source>(Not compared inside, for want of a netlist: %1)</source>
        <translation>(ネットリストがないため内部は比較していません: %1)</translation>
    </message>
    <message>
        <source>(W and L not compared, for want of a component: %1)</source>
        <translation>(コンポーネントがないため W と L は比較していません: %1)</translation>
    </message>
    <message>
        <source>(Devices with another name in the netlist: %1)</source>
        <translation>(ネットリストで別の名前を持つ素子: %1)</translation>
    </message>
    <message>
        <source>errors inside of the cell %1</source>
        <translation>セル %1 の内部にエラー</translation>
    </message>
    <message>
        <source>A received device takes its cell from a file elsewhere:
%1
Do you want to read it?</source>
        <translation>受け取ったデバイスのセルは、別の場所のファイルにあります:
%1
読み込みますか?</translation>
    </message>
    <message>
        <source>Rules of received devices read no files elsewhere</source>
        <translation>受け取ったデバイスの規則は、別の場所のファイルを読みません</translation>
    </message>
    <message>
        <source>Not compared inside, since no devices were placed or extracted there: %1</source>
        <translation>デバイスが配置も抽出もされていないため内部は比較していません: %1</translation>
    </message>
    <message>
        <source>Cells with shapes on the step and repeat layer (%1) are digital.</source>
        <translation>ステップアンドリピートのレイヤ (%1) に図形があるセルはデジタルです。</translation>
    </message>
    <message>
        <source>Devices may be drawn by an older macro. OK in Edit Component draws them anew, without what was drawn in their cells since.</source>
        <translation>デバイスは古いマクロで描かれている可能性があります。「コンポーネントを編集」の OK で描き直されますが、その後セルに描いたものは失われます。</translation>
    </message>
    <message>
        <source>(W and L not compared, since one cell stands for any: %1)</source>
        <translation>(1 つのセルがすべてのサイズを表すため W と L は比較していません: %1)</translation>
    </message>
    <message>
        <source>(Taken for the same: %1)</source>
        <translation>(同じものとみなしました: %1)</translation>
    </message>
    <message>
        <source>(Devices that the netlist lacks, and which conduct nothing: %1)</source>
        <translation>(ネットリストになく、何も導通しないデバイス: %1)</translation>
    </message>
    <message>
        <source>(Resistors that the layout lacks, and which conduct nothing: %1)</source>
        <translation>(レイアウトになく、何も導通しない抵抗: %1)</translation>
    </message>
    <message>
        <source>(Measured resistances differ: %1)</source>
        <translation>(測定した抵抗値に差があります: %1)</translation>
    </message>
    <message>
        <source>%1 by %2 %</source>
        <translation>%1 は %2 %</translation>
    </message>
    <message>
        <source>No node is global by its name: the expression for that in Setup is invalid.</source>
        <translation>名前でグローバルになるノードはありません。設定の式が無効です。</translation>
    </message>
    <message>
        <source>Placed cells overlap. Their shapes on the layer %1 count as outlines.</source>
        <translation>配置したセルが重なっています。レイヤ %1 の図形が輪郭とみなされています。</translation>
    </message>
</context>
<context>
    <name>netWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>フォーム</translation>
    </message>
    <message>
        <source>Setup</source>
        <translation>設定</translation>
    </message>
    <message>
        <source>displayed netlist</source>
        <translation>表示するネットリスト</translation>
    </message>
    <message>
        <source>schematic</source>
        <translation>回路図</translation>
    </message>
    <message>
        <source>loaded</source>
        <translation>読み込み</translation>
    </message>
    <message>
        <source>extracted</source>
        <translation>抽出</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>export (displayed netlist)</source>
        <translation>エクスポート (表示中のネットリスト)</translation>
    </message>
    <message>
        <source>import</source>
        <translation>インポート</translation>
    </message>
    <message>
        <source>Place</source>
        <translation>配置</translation>
    </message>
    <message>
        <source>devices</source>
        <translation>デバイス</translation>
    </message>
    <message>
        <source>Route</source>
        <translation>配線</translation>
    </message>
    <message>
        <source>nodes</source>
        <translation>ノード</translation>
    </message>
    <message>
        <source>Extraction</source>
        <translation>抽出</translation>
    </message>
    <message>
        <source>extraction</source>
        <translation>抽出</translation>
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
        <translation>生成</translation>
    </message>
    <message>
        <source>hierarchy</source>
        <translation>階層</translation>
    </message>
    <message>
        <source>razive extraction</source>
        <translation>Razive の抽出</translation>
    </message>
    <message>
        <source>options</source>
        <translation>オプション</translation>
    </message>
    <message>
        <source>automatic trigger of extraction of netlists/connections</source>
        <translation>ネットリストと接続を自動で抽出</translation>
    </message>
    <message>
        <source>extract any connected cell reference even without type information as a netlist device</source>
        <translation>種類の情報がなくても、接続されたセル参照をすべてデバイスとして抽出</translation>
    </message>
    <message>
        <source>global nodes (regular expression)</source>
        <translation>グローバルノード (正規表現)</translation>
    </message>
    <message>
        <source>e.g. &apos;^.{1,50}!$&apos; for nodes ending with a &apos;!&apos;</source>
        <translation>例: &apos;^.{1,50}!$&apos; は &apos;!&apos; で終わるノード</translation>
    </message>
    <message>
        <source>prefix for unnamed nodes</source>
        <translation>名前のないノードの接頭辞</translation>
    </message>
    <message>
        <source>(also used for netlists extracted from schematic)</source>
        <translation>(回路図から抽出したネットリストにも使用)</translation>
    </message>
    <message>
        <source>import</source>
        <translation>インポート</translation>
    </message>
    <message>
        <source>manage import libraries</source>
        <translation>インポートライブラリの管理</translation>
    </message>
    <message>
        <source>use component library</source>
        <translation>コンポーネントライブラリを使う</translation>
    </message>
    <message>
        <source>VHDL import upper any name</source>
        <translation>VHDL インポートで名前を大文字に</translation>
    </message>
</context>
<context>
    <name>oaCellInfo</name>
    <message>
        <source>parameter</source>
        <translation>パラメータ</translation>
    </message>
    <message>
        <source>value</source>
        <translation>値</translation>
    </message>
</context>
<context>
    <name>oaCellInfoDialog</name>
    <message>
        <source>Cell Info</source>
        <translation>セル情報</translation>
    </message>
    <message>
        <source>OpenAccess</source>
        <translation>OpenAccess</translation>
    </message>
    <message>
        <source>library:</source>
        <translation>ライブラリ:</translation>
    </message>
    <message>
        <source>-</source>
        <translation>-</translation>
    </message>
    <message>
        <source>cell:</source>
        <translation>セル:</translation>
    </message>
    <message>
        <source>view:</source>
        <translation>ビュー:</translation>
    </message>
    <message>
        <source>Parameter</source>
        <translation>パラメータ</translation>
    </message>
    <message>
        <source>Clear</source>
        <translation>消去</translation>
    </message>
    <message>
        <source>Close</source>
        <translation>閉じる</translation>
    </message>
</context>
<context>
    <name>oaPlugInHelper</name>
    <message>
        <source>Load of OpenAccess component</source>
        <translation>OpenAccess コンポーネントの読み込み</translation>
    </message>
    <message>
        <source>Save of OpenAccess.Cell</source>
        <translation>OpenAccess セルの保存</translation>
    </message>
    <message>
        <source>Parametric cell can not be saved</source>
        <translation>パラメトリックセルは保存できません</translation>
    </message>
    <message>
        <source>unplaced cell not saved</source>
        <translation>未配置のセルは保存されません</translation>
    </message>
    <message>
        <source>magnification can not be saved in OpenAccess</source>
        <translation>倍率は OpenAccess に保存できません</translation>
    </message>
    <message>
        <source>Reference without a cell is not saved.</source>
        <translation>セルのない参照は保存されません。</translation>
    </message>
    <message>
        <source>Open of OpenAccess</source>
        <translation>OpenAccess を開く</translation>
    </message>
    <message>
        <source>Import of OpenAccess</source>
        <translation>OpenAccess のインポート</translation>
    </message>
    <message>
        <source>Update with OpenAccess</source>
        <translation>OpenAccess で更新</translation>
    </message>
    <message>
        <source>Unknown Librtary: </source>
        <translation>不明なライブラリ: </translation>
    </message>
    <message>
        <source>Open of OpenAccess schematic</source>
        <translation>OpenAccess 回路図を開く</translation>
    </message>
    <message>
        <source>Save of OpenAccess schematic</source>
        <translation>OpenAccess回路図の保存</translation>
    </message>
    <message>
        <source>No OpenAccess sheet</source>
        <translation>OpenAccess のシートではありません</translation>
    </message>
    <message>
        <source>A bus cannot be used in OpenAccess</source>
        <translation>バスは OpenAccess では使えません</translation>
    </message>
    <message>
        <source>not type, device omitted</source>
        <translation>種類がないため、デバイスを省きました</translation>
    </message>
    <message>
        <source>Saved to OpenAccess</source>
        <translation>OpenAccess に保存しました</translation>
    </message>
    <message>
        <source>Damaged component: </source>
        <translation>破損したコンポーネント: </translation>
    </message>
    <message>
        <source>The library lacks the sheet of a block: save that, too.</source>
        <translation>ライブラリにブロックのシートがありません。そのシートも保存してください。</translation>
    </message>
    <message>
        <source>There is no OpenAccess library %1. Create or register it first.</source>
        <translation>OpenAccess ライブラリ %1 はありません。先に作成するか登録してください。</translation>
    </message>
    <message>
        <source>The library has no component of the sheet any more: &quot;Use as Component&quot; makes it again.</source>
        <translation>このシートのコンポーネントはライブラリにもうありません。「コンポーネントとして使用」で作り直せます。</translation>
    </message>
    <message>
        <source>The OpenAccess plug-in has ended in the middle of a cell.</source>
        <translation>OpenAccess プラグインがセルの途中で終了しました。</translation>
    </message>
    <message>
        <source>The sheet is saved, but not the symbol of its component.</source>
        <translation>シートは保存されましたが、そのコンポーネントのシンボルは保存されていません。</translation>
    </message>
    <message>
        <source>A shape is on layer %1, but there are only 0 to 1023.</source>
        <translation>図形がレイヤー %1 にありますが、レイヤーは 0 から 1023 までしかありません。</translation>
    </message>
    <message>
        <source>layers above 1023 can not be saved in OpenAccess</source>
        <translation>1023 を超えるレイヤーは OpenAccess に保存できません</translation>
    </message>
    <message>
        <source>The library lacks a placed cell: save that, too.</source>
        <translation>ライブラリに配置されたセルがありません。そのセルも保存してください。</translation>
    </message>
    <message>
        <source>The view %1 has damaged properties.</source>
        <translation>ビュー %1 のプロパティが破損しています。</translation>
    </message>
    <message>
        <source>The library may have another version of a placed cell: save that, too.</source>
        <translation>ライブラリにある配置されたセルは別の版かもしれません。そのセルも保存してください。</translation>
    </message>
    <message>
        <source>Names with &quot;|&quot; can&apos;t be opened again: %1</source>
        <translation>「|」を含む名前は再び開くことができません: %1</translation>
    </message>
    <message>
        <source>A macro of the block isn&apos;t stored: it may have come with a file.</source>
        <translation>ブロックのマクロは保存されません。ファイルに付属していた可能性があります。</translation>
    </message>
</context>
<context>
    <name>oaView</name>
    <message>
        <source>Not a valid file name</source>
        <translation>有効なファイル名ではありません</translation>
    </message>
    <message>
        <source>Not a valid OpenAccess Library</source>
        <translation>有効な OpenAccess ライブラリではありません</translation>
    </message>
</context>
<context>
    <name>oasis</name>
    <message>
        <source>shape on disabled layer not saved</source>
        <translation>無効なレイヤの図形は保存されません</translation>
    </message>
    <message>
        <source>The numbers in properties are saved as texts.</source>
        <translation>プロパティの数値はテキストとして保存されます。</translation>
    </message>
    <message>
        <source>Negative/absolute width is not possible in OASIS files.</source>
        <translation>OASIS ファイルでは負の幅/絶対幅は使えません。</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
    <message>
        <source>Unsigned Long Integer with more then 60 Bit.</source>
        <translation>60 ビットを超える符号なし長整数。</translation>
    </message>
    <message>
        <source>Unsigned Integer with more then 32 Bit.</source>
        <translation>32 ビットを超える符号なし整数。</translation>
    </message>
    <message>
        <source>Integer with more then 32 Bit.</source>
        <translation>32 ビットを超える整数。</translation>
    </message>
    <message>
        <source>Unknown real format.</source>
        <translation>不明な実数形式です。</translation>
    </message>
    <message>
        <source>Compressed block inside of a compressed block.</source>
        <translation>圧縮ブロックの中に圧縮ブロックがあります。</translation>
    </message>
    <message>
        <source>Error in decompression, no data</source>
        <translation>展開エラー、データがありません</translation>
    </message>
    <message>
        <source>Error in decompression</source>
        <translation>展開エラー</translation>
    </message>
    <message>
        <source>Text label is missing.</source>
        <translation>ラベルのテキストがありません。</translation>
    </message>
    <message>
        <source>%1 elements loaded.</source>
        <translation>%1 個の要素を読み込みました。</translation>
    </message>
    <message>
        <source>File is not OASIS-Format.</source>
        <translation>ファイルが OASIS 形式ではありません。</translation>
    </message>
    <message>
        <source>Incorrect magic bytes</source>
        <translation>マジックバイトが正しくありません</translation>
    </message>
    <message>
        <source>Element outside of a cell.</source>
        <translation>セルの外に要素があります。</translation>
    </message>
    <message>
        <source>Unknown/unsupported Record.</source>
        <translation>不明または未対応のレコード:</translation>
    </message>
    <message>
        <source>Unknown/unsupported version of OASIS: </source>
        <translation>不明または未対応の OASIS バージョン: </translation>
    </message>
    <message>
        <source>Invalid unit.</source>
        <translation>単位が不正です。</translation>
    </message>
    <message>
        <source>Error in layername/textlayername</source>
        <translation>レイヤ名/テキストレイヤ名のエラー</translation>
    </message>
    <message>
        <source>Invalid magnification ignored.</source>
        <translation>不正な倍率を無視しました。</translation>
    </message>
    <message>
        <source>Point list unknown.</source>
        <translation>不明な点リストです。</translation>
    </message>
    <message>
        <source>Shape(s) without a size.</source>
        <translation>サイズのない図形があります。</translation>
    </message>
    <message>
        <source>Repetition is larger than the memory.</source>
        <translation>繰り返しがメモリに収まりません。</translation>
    </message>
    <message>
        <source>Trapezoid unknown.</source>
        <translation>不明な台形です。</translation>
    </message>
    <message>
        <source>Open of OASIS-File</source>
        <translation>OASIS ファイルを開く</translation>
    </message>
    <message>
        <source>Import of OASIS-File</source>
        <translation>OASIS ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with OASIS-File</source>
        <translation>OASIS ファイルで更新</translation>
    </message>
    <message>
        <source>Repetition unknown.</source>
        <translation>不明な繰り返しです。</translation>
    </message>
    <message>
        <source>%1 elements stored.</source>
        <translation>%1 個の要素を保存しました。</translation>
    </message>
    <message>
        <source>zlib compression error</source>
        <translation>zlib 圧縮エラー</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>セル参照が循環しているため保存できません</translation>
    </message>
    <message>
        <source>Save of OASIS-File</source>
        <translation>OASIS ファイルの保存</translation>
    </message>
</context>
<context>
    <name>odb</name>
    <message>
        <source>unsupported aperture</source>
        <translation>未対応のアパーチャ</translation>
    </message>
    <message>
        <source>Lengths are rounded to a millionth of an inch.</source>
        <translation>長さは 100 万分の 1 インチに丸められます。</translation>
    </message>
    <message>
        <source>What takes copper away is added.</source>
        <translation>銅箔の切り抜きは銅箔として追加されます。</translation>
    </message>
    <message>
        <source>Unknown entry</source>
        <translation>不明な項目</translation>
    </message>
    <message>
        <source>wrong format</source>
        <translation>形式が正しくありません</translation>
    </message>
    <message>
        <source>Illegal layer row.</source>
        <translation>レイヤの行が不正です。</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>ファイルを開けません: %1</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Open of ODB++-File</source>
        <translation>ODB++ ファイルを開く</translation>
    </message>
    <message>
        <source>Import of ODB++-File</source>
        <translation>ODB++ ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with ODB++-File</source>
        <translation>ODB++ ファイルで更新</translation>
    </message>
    <message>
        <source>Paths must have a positive width to be saved in ODB++ format.</source>
        <translation>ODB++ 形式で保存するには、パスの幅が正でなければなりません。</translation>
    </message>
    <message>
        <source>No hierarchy in ODB++, the current cell is flattened</source>
        <translation>ODB++ に階層はないため、現在のセルをフラット化します</translation>
    </message>
    <message>
        <source>Save of odb++ -File</source>
        <translation>ODB++ ファイルの保存</translation>
    </message>
    <message>
        <source>File corrupt!</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>Mirrored symbols are left out.</source>
        <translation>反転したシンボルは省かれます。</translation>
    </message>
    <message>
        <source>Layer is the negative of its copper</source>
        <translation>レイヤは銅箔のネガです</translation>
    </message>
    <message>
        <source>Repeated steps are left out.</source>
        <translation>繰り返しのステップは省かれます。</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
</context>
<context>
    <name>parameterEdit</name>
    <message>
        <source>Devicename</source>
        <translation>デバイス名</translation>
    </message>
</context>
<context>
    <name>pathpropertiesdialog</name>
    <message>
        <source>Path Properties</source>
        <translation>パスのプロパティ</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>データタイプ</translation>
    </message>
    <message>
        <source>width</source>
        <translation>幅</translation>
    </message>
    <message>
        <source>caps</source>
        <translation>端</translation>
    </message>
    <message>
        <source>no caps</source>
        <translation>端なし</translation>
    </message>
    <message>
        <source>round caps</source>
        <translation>丸い端</translation>
    </message>
    <message>
        <source>square caps</source>
        <translation>四角い端</translation>
    </message>
    <message>
        <source>edit points</source>
        <translation>点を編集</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>pixel</name>
    <message>
        <source>Open of Pixel-Image-File</source>
        <translation>ピクセル画像ファイルを開く</translation>
    </message>
    <message>
        <source>Import of Pixel-Image-File</source>
        <translation>ピクセル画像ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with Pixel-Image-File</source>
        <translation>ピクセル画像ファイルで更新</translation>
    </message>
    <message>
        <source>The picture is larger than a layout can be.</source>
        <translation>画像がレイアウトの上限より大きいです。</translation>
    </message>
    <message>
        <source>Save of Pixel-File</source>
        <translation>ピクセル画像ファイルの保存</translation>
    </message>
    <message>
        <source>Only visible layers in the current cell are saved!</source>
        <translation>現在のセルの表示中のレイヤだけが保存されます。</translation>
    </message>
    <message>
        <source>The current cell is empty.</source>
        <translation>現在のセルは空です。</translation>
    </message>
    <message>
        <source>The picture would have %1 x %2 pixels. Set a lower resolution.</source>
        <translation>画像が %1 x %2 ピクセルになります。解像度を下げてください。</translation>
    </message>
    <message>
        <source>The picture has %1 x %2 pixels only. Setup &gt; Fileformat &gt; pixel can enlarge it.</source>
        <translation>画像は %1 x %2 ピクセルしかありません。設定 &gt; ファイル形式 &gt; ピクセル で拡大できます。</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
    <message>
        <source>Pictures: %1 (%2 x %3 pixels). A lower resolution in the setup makes them smaller</source>
        <translation>画像: %1 枚 (%2 x %3 ピクセル)。設定で解像度を下げると小さくなります</translation>
    </message>
    <message>
        <source>No shapes: all of the picture has the background colour of the canvas, as transparent parts often do. Try a white ground and &quot;shapes for black&quot;.</source>
        <translation>図形がありません。画像全体が描画領域の背景色です。透明な部分も多くの場合そうなります。背景を白にして「黒の図形」を試してください。</translation>
    </message>
    <message>
        <source>No shapes: all of the picture is too bright for &quot;shapes for black&quot;.</source>
        <translation>図形がありません。画像全体が「黒の図形」には明るすぎます。</translation>
    </message>
    <message>
        <source>No shapes: all of the picture is too dark for &quot;shapes for white&quot;.</source>
        <translation>図形がありません。画像全体が「白の図形」には暗すぎます。</translation>
    </message>
</context>
<context>
    <name>placeCellDialog</name>
    <message>
        <source>Place Cell</source>
        <translation>セルを配置</translation>
    </message>
    <message>
        <source>Repeat</source>
        <translation>繰り返し</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>placementFields</name>
    <message>
        <source>Magnification</source>
        <translation>倍率</translation>
    </message>
    <message>
        <source>Angle</source>
        <translation>角度</translation>
    </message>
    <message>
        <source>mirror X</source>
        <translation>X 反転</translation>
    </message>
</context>
<context>
    <name>pointEntryDialog</name>
    <message>
        <source>Point Entry</source>
        <translation>点の入力</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>座標</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>polygonpropertiesdialog</name>
    <message>
        <source>Polygon Properties</source>
        <translation>ポリゴンのプロパティ</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>データタイプ</translation>
    </message>
    <message>
        <source>coordinates</source>
        <translation>座標</translation>
    </message>
    <message>
        <source>edit points</source>
        <translation>点を編集</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>poswidget</name>
    <message>
        <source>This bar indicates the position of the mouse.</source>
        <translation>マウスの位置を示します。</translation>
    </message>
</context>
<context>
    <name>propertyEdit</name>
    <message>
        <source>property</source>
        <translation>プロパティ</translation>
    </message>
    <message>
        <source>value</source>
        <translation>値</translation>
    </message>
</context>
<context>
    <name>propertyEditDialog</name>
    <message>
        <source>Attributes</source>
        <translation>属性</translation>
    </message>
    <message>
        <source>attributes</source>
        <translation>属性</translation>
    </message>
    <message>
        <source>delete item</source>
        <translation>項目を削除</translation>
    </message>
    <message>
        <source>add item</source>
        <translation>項目を追加</translation>
    </message>
    <message>
        <source>Ok</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>qucs</name>
    <message>
        <source>Open of MWX-File</source>
        <translation>MWX ファイルを開く</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>A file outside of the schematic&apos;s folder is only named.</source>
        <translation>回路図のフォルダの外にあるファイルは、名前だけが記されます。</translation>
    </message>
</context>
<context>
    <name>rExtraction</name>
    <message>
        <source>R Extraction</source>
        <translation>R 抽出</translation>
    </message>
    <message>
        <source>The picture could not be saved.</source>
        <translation>画像を保存できませんでした。</translation>
    </message>
</context>
<context>
    <name>rExtractionDialog</name>
    <message>
        <source>Maskwerk R-Extraction</source>
        <translation>Maskwerk R 抽出</translation>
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
        <translation>セル名</translation>
    </message>
    <message>
        <source>Enter Cell Name</source>
        <translation>セル名を入力</translation>
    </message>
    <message>
        <source>Do you want to delete the cell %1? This can&apos;t be undone.</source>
        <translation>セル %1 を削除しますか? この操作は元に戻せません。</translation>
    </message>
    <message>
        <source>Its places in other cells go with it: %1</source>
        <translation>他のセル内の配置も一緒に削除されます: %1</translation>
    </message>
    <message>
        <source>Texts and paths without a width stay as they were: %1</source>
        <translation>幅のないテキストとパスは元のまま残しました: %1</translation>
    </message>
    <message>
        <source>There is a cell %1 already.</source>
        <translation>セル %1 はすでに存在します。</translation>
    </message>
    <message>
        <source>The ratio must be a number from 0 to 100.</source>
        <translation>比率は 0 から 100 までの数値でなければなりません。</translation>
    </message>
    <message>
        <source>not possible, no other cells</source>
        <translation>できません、他のセルがありません</translation>
    </message>
    <message>
        <source>Compare Cell</source>
        <translation>セルを比較</translation>
    </message>
    <message>
        <source>Select Cell to be compared with the current cell. Different elements will be selected.</source>
        <translation>現在のセルと比較するセルを選んでください。異なる要素が選択されます。</translation>
    </message>
    <message>
        <source>Choose layer to be separated into a new design:</source>
        <translation>新しいデザインに分けるレイヤ:</translation>
    </message>
    <message>
        <source>A file is still being written, abort it?</source>
        <translation>ファイルを書き込み中です。中止しますか?</translation>
    </message>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>マクロが実行中です。中止しますか?</translation>
    </message>
    <message>
        <source>Error: Operation in progress. Please wait!</source>
        <translation>エラー: 処理中です。お待ちください。</translation>
    </message>
    <message>
        <source>Command Line Tools</source>
        <translation>コマンドライン</translation>
    </message>
    <message>
        <source>This statement can&apos;t be undone.</source>
        <translation>この文の変更は元に戻せません。</translation>
    </message>
    <message>
        <source>Please use the boolean tool to merge many shapes.
It has a much better performance!

Do you really want to merge the selected shapes?</source>
        <translation>多くの図形をマージするにはブールツールをお使いください。
はるかに高速です。

選択した図形を本当にマージしますか?</translation>
    </message>
    <message>
        <source>Do you want to delete all path elements with a width of zero or less
in all cells of the design?</source>
        <translation>デザインの全セルで、幅が 0 以下の
パスをすべて削除しますか?</translation>
    </message>
    <message>
        <source>Do you want to delete all text elements in all cells of the design?</source>
        <translation>デザインの全セルのテキストをすべて削除しますか?</translation>
    </message>
    <message>
        <source>Do you want to delete all cells not needed in the current cell?</source>
        <translation>現在のセルに不要なセルをすべて削除しますか?</translation>
    </message>
    <message>
        <source>Do you want to extract the current cell? All other cells will be deleted!</source>
        <translation>現在のセルを抽出しますか? 他のセルはすべて削除されます。</translation>
    </message>
    <message>
        <source>Loaded %1</source>
        <translation>%1 を読み込みました</translation>
    </message>
    <message>
        <source>Loading aborted.</source>
        <translation>読み込みを中止しました。</translation>
    </message>
    <message>
        <source>please open from Wirewerk, the schematic window</source>
        <translation>回路図ウィンドウ（Wirewerk）から開いてください</translation>
    </message>
    <message>
        <source>There is no file %1.</source>
        <translation>ファイル %1 はありません。</translation>
    </message>
    <message>
        <source>Import aborted.</source>
        <translation>インポートを中止しました。</translation>
    </message>
    <message>
        <source>Imported %1</source>
        <translation>%1 をインポートしました</translation>
    </message>
    <message>
        <source>Update aborted.</source>
        <translation>更新を中止しました。</translation>
    </message>
    <message>
        <source>Updated %1</source>
        <translation>%1 を更新しました</translation>
    </message>
    <message>
        <source>Saving aborted.</source>
        <translation>保存を中止しました。</translation>
    </message>
    <message>
        <source>File %1 saved.</source>
        <translation>ファイル %1 を保存しました。</translation>
    </message>
    <message>
        <source>File %1 could not be saved.</source>
        <translation>ファイル %1 を保存できませんでした。</translation>
    </message>
    <message>
        <source>Save writes only %1.</source>
        <translation>保存されるのは %1 だけです。</translation>
    </message>
    <message>
        <source>The bundle is older: %1</source>
        <translation>バンドルは古い内容です: %1</translation>
    </message>
    <message>
        <source>Its sheets stay as they are.</source>
        <translation>その中のシートは元のままです。</translation>
    </message>
    <message>
        <source>The window has no file that the design can be saved to.</source>
        <translation>このウィンドウには、デザインを保存できるファイルがありません。</translation>
    </message>
    <message>
        <source>The window&apos;s file is that of another design: %1</source>
        <translation>このウィンドウのファイルは別のデザインのものです: %1</translation>
    </message>
    <message>
        <source>Open with open() instead of drawing.openFile(), or save with drawing.saveFile().</source>
        <translation>drawing.openFile() の代わりに open() で開くか、drawing.saveFile() で保存してください。</translation>
    </message>
    <message>
        <source>Background pictures are kept in bundles only.</source>
        <translation>背景画像はバンドルにだけ保存されます。</translation>
    </message>
    <message>
        <source>No more windows possible.</source>
        <translation>これ以上ウィンドウを開けません。</translation>
    </message>
    <message>
        <source>asym</source>
        <translation>非対称</translation>
    </message>
    <message>
        <source>Choose layer to be selected:</source>
        <translation>選択するレイヤ:</translation>
    </message>
    <message>
        <source>Choose layer to be deselected:</source>
        <translation>選択解除するレイヤ:</translation>
    </message>
    <message>
        <source>Move selected shapes to layer:</source>
        <translation>選択した図形の移動先レイヤ:</translation>
    </message>
    <message>
        <source>Copy selected shapes to layer:</source>
        <translation>選択した図形のコピー先レイヤ:</translation>
    </message>
    <message>
        <source>Choose layer to be extracted. All shapes on other layers will be deleted!</source>
        <translation>抽出するレイヤ。他のレイヤの図形はすべて削除されます。</translation>
    </message>
    <message>
        <source>Choose layer to be deleted in all cells of the design:</source>
        <translation>デザインの全セルで削除するレイヤ:</translation>
    </message>
    <message>
        <source>Execute Macro</source>
        <translation>マクロを実行</translation>
    </message>
    <message>
        <source>Maskwerk Macro</source>
        <translation>Maskwerk マクロ</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>すべてのファイル</translation>
    </message>
    <message>
        <source>Edit Macro</source>
        <translation>マクロを編集</translation>
    </message>
    <message>
        <source>python file</source>
        <translation>Python ファイル</translation>
    </message>
    <message>
        <source>Start Recording first!</source>
        <translation>先に記録を開始してください。</translation>
    </message>
    <message>
        <source>recorded macro</source>
        <translation>記録したマクロ</translation>
    </message>
    <message>
        <source>Aborted.</source>
        <translation>中止しました。</translation>
    </message>
    <message>
        <source>%1 already exists.
Do you want to replace it?</source>
        <translation>%1 は既にあります。
置き換えますか?</translation>
    </message>
    <message>
        <source>Macro generated.</source>
        <translation>マクロを生成しました。</translation>
    </message>
    <message>
        <source>Generate Technology Macro</source>
        <translation>テクノロジマクロを生成</translation>
    </message>
    <message>
        <source>Enter first Layer to be generated:</source>
        <translation>生成する最初のレイヤ:</translation>
    </message>
    <message>
        <source>Enter last Layer to be generated:</source>
        <translation>生成する最後のレイヤ:</translation>
    </message>
    <message>
        <source>Generate Technology Macro: Choose Filename</source>
        <translation>テクノロジマクロの生成: ファイル名</translation>
    </message>
    <message>
        <source>Generate 3d Setup Macro: Choose Filename</source>
        <translation>3D 設定マクロの生成: ファイル名</translation>
    </message>
    <message>
        <source>view macro</source>
        <translation>ビューマクロ</translation>
    </message>
    <message>
        <source>Import Layer Settings</source>
        <translation>レイヤ設定をインポート</translation>
    </message>
    <message>
        <source>Copy By</source>
        <translation>指定量だけコピー</translation>
    </message>
    <message>
        <source>Copy Movement</source>
        <translation>コピーの移動量</translation>
    </message>
    <message>
        <source>Round</source>
        <translation>丸め</translation>
    </message>
    <message>
        <source>Round to a multiply of:</source>
        <translation>次の倍数に丸める:</translation>
    </message>
    <message>
        <source>Snap</source>
        <translation>スナップ</translation>
    </message>
    <message>
        <source>Snap with a radius of:</source>
        <translation>スナップする半径:</translation>
    </message>
    <message>
        <source>Remove small Edges</source>
        <translation>短い辺を除去</translation>
    </message>
    <message>
        <source>Remove Edges smaller than:</source>
        <translation>次より短い辺を除去:</translation>
    </message>
    <message>
        <source>Crop Sharp Angles</source>
        <translation>鋭角を切り取る</translation>
    </message>
    <message>
        <source>Insertion size:</source>
        <translation>挿入サイズ:</translation>
    </message>
    <message>
        <source>Printing aborted.</source>
        <translation>印刷を中止しました。</translation>
    </message>
    <message>
        <source>Printing...</source>
        <translation>印刷中...</translation>
    </message>
    <message>
        <source>Printing completed.</source>
        <translation>印刷が完了しました。</translation>
    </message>
    <message>
        <source>Printing failed.</source>
        <translation>印刷に失敗しました。</translation>
    </message>
    <message>
        <source>Printing completed</source>
        <translation>印刷が完了しました</translation>
    </message>
    <message>
        <source>Save Screen Shot</source>
        <translation>スクリーンショットを保存</translation>
    </message>
    <message>
        <source>3D data/screenshot save dialog</source>
        <translation>3D データ/スクリーンショットの保存</translation>
    </message>
    <message>
        <source>not possible, no independent cell</source>
        <translation>できません、独立したセルがありません</translation>
    </message>
    <message>
        <source>No independent cell! Do you want to use selected elements instead?</source>
        <translation>独立したセルがありません。代わりに選択した要素を使いますか?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>はい</translation>
    </message>
    <message>
        <source>No</source>
        <translation>いいえ</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>文書の変更を保存しますか?</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
    <message>
        <source>Nothing selected!</source>
        <translation>何も選択されていません。</translation>
    </message>
    <message>
        <source>No placed cell is selected.</source>
        <translation>配置されたセルは選択されていません。</translation>
    </message>
    <message>
        <source>Unclear selection!</source>
        <translation>選択が明確ではありません。</translation>
    </message>
    <message>
        <source>no cellrefs exists</source>
        <translation>セル参照がありません</translation>
    </message>
    <message>
        <source>don&apos;t generate</source>
        <translation>生成しない</translation>
    </message>
    <message>
        <source>Shapes that can&apos;t be treated stay as they were: %1</source>
        <translation>処理できない図形は元のまま残しました: %1</translation>
    </message>
    <message>
        <source>Some shapes stay apart, since their datatypes differ. Masks have them on different layers.</source>
        <translation>データタイプが異なるため、別々のままの図形があります。</translation>
    </message>
    <message>
        <source>Slots need a length or a distance!</source>
        <translation>スロットには長さか間隔が必要です。</translation>
    </message>
    <message>
        <source>Shapes that touched or overlapped may be apart now. Size Layer keeps them together.</source>
        <translation>接していた図形や重なっていた図形が離れた可能性があります。「レイヤのサイズ調整」なら、つながったままです。</translation>
    </message>
    <message>
        <source>Remove overlapping shapes on layer:</source>
        <translation>重なりを除去するレイヤ:</translation>
    </message>
    <message>
        <source>Search Pattern</source>
        <translation>パターンを検索</translation>
    </message>
    <message>
        <source>Please selected a single rectangle
to define the pattern to be searched
in the current displayed cell!</source>
        <translation>表示中のセルで探すパターンを示す
長方形を一つだけ
選択してください。</translation>
    </message>
    <message>
        <source>Cell Select</source>
        <translation>セルの選択</translation>
    </message>
    <message>
        <source>About Maskwerk</source>
        <translation>Maskwerk について</translation>
    </message>
    <message>
        <source>Maskwerk edits the layouts of integrated circuits and photomasks.
Build %1</source>
        <translation>Maskwerk は集積回路とフォトマスクのレイアウトを編集します。
ビルド %1</translation>
    </message>
    <message>
        <source>No other layout window found! Open it with &apos;file/new&apos;</source>
        <translation>他のレイアウトウィンドウがありません。「ファイル/新規」で開いてください</translation>
    </message>
    <message>
        <source>The scale must be above zero.</source>
        <translation>倍率は 0 より大きくなければなりません。</translation>
    </message>
    <message>
        <source>The selected elements have an area of: </source>
        <translation>選択した要素の面積: </translation>
    </message>
    <message>
        <source>An operation is still running, abort it?</source>
        <translation>処理が実行中です。中止しますか?</translation>
    </message>
    <message>
        <source>Cells of the design replace others that are there:
%1
Do you want to replace them?</source>
        <translation>デザインのセルが、既にある他のセルを置き換えます:
%1
置き換えますか?</translation>
    </message>
    <message>
        <source>This replaces %1 cells of the design, and can&apos;t be undone: %2
Do you want to replace them?</source>
        <translation>デザインのセル %1 個が置き換えられます。元に戻すことはできません: %2
置き換えますか?</translation>
    </message>
    <message>
        <source>This replaces %1 cell of the design, and can&apos;t be undone: %2
Do you want to replace it?</source>
        <translation>デザインのセル %1 個が置き換えられます。元に戻すことはできません: %2
置き換えますか?</translation>
    </message>
    <message>
        <source>Current cell saved: %1</source>
        <translation>現在のセルを保存しました: %1</translation>
    </message>
    <message>
        <source>The file lacks something of the design:
%1
Close the design all the same?</source>
        <translation>ファイルにはデザインの一部が含まれていません:
%1
それでもデザインを閉じますか?</translation>
    </message>
    <message>
        <source>The design stays open: only a part of it was saved.</source>
        <translation>デザインは開いたままです: 一部だけが保存されました。</translation>
    </message>
    <message>
        <source>%1 has changed since it was opened or saved here.
Do you want to replace it?</source>
        <translation>%1 は、ここで開いた、または保存した後に変更されました。
置き換えますか?</translation>
    </message>
    <message>
        <source>Saved with the error markers of rule checks: %1</source>
        <translation>ルールチェックのエラーマーカーと共に保存しました: %1</translation>
    </message>
    <message>
        <source>File %1 saved</source>
        <translation>ファイル %1 を保存しました</translation>
    </message>
    <message>
        <source>File %1 could not be loaded.</source>
        <translation>ファイル %1 を読み込めませんでした。</translation>
    </message>
    <message>
        <source>The other window did not hand over its copy.</source>
        <translation>もう一方のウィンドウからコピーを受け取れませんでした。</translation>
    </message>
    <message>
        <source>%1 is no macro: its first line has to be #!/usr/bin/razive</source>
        <translation>%1 はマクロではありません。1 行目は #!/usr/bin/razive でなければなりません</translation>
    </message>
    <message>
        <source>Only the program itself runs Python files.</source>
        <translation>Python ファイルを実行できるのはプログラム本体だけです。</translation>
    </message>
    <message>
        <source>Extracted devices deleted: %1</source>
        <translation>削除した抽出デバイス: %1</translation>
    </message>
    <message>
        <source>No extracted devices in the cell %1.</source>
        <translation>セル %1 に抽出したデバイスはありません。</translation>
    </message>
    <message>
        <source>It has cells that nobody drew: %1</source>
        <translation>誰も描いていないセルが含まれています: %1</translation>
    </message>
    <message>
        <source>Layer List</source>
        <translation>レイヤリスト</translation>
    </message>
    <message>
        <source>Deleted. &quot;%1&quot; brings it back.</source>
        <translation>削除しました。「%1」で元に戻せます。</translation>
    </message>
    <message>
        <source>Nothing deleted. Press Escape, and click what is to go.</source>
        <translation>何も削除していません。Esc を押し、削除するものをクリックしてください。</translation>
    </message>
    <message>
        <source>Set Place Mode loads a netlist into the open design.</source>
        <translation>「配置モード」で、開いているデザインにネットリストを読み込めます。</translation>
    </message>
    <message>
        <source>A macro is being recorded. Do you want to discard it?</source>
        <translation>マクロを記録中です。破棄しますか？</translation>
    </message>
    <message>
        <source>Save As writes SVG.</source>
        <translation>SVG は「名前を付けて保存」で書き出せます。</translation>
    </message>
    <message>
        <source>Links lead to files that aren&apos;t there yet:
%1
Do you want to save the design there?</source>
        <translation>リンク先のファイルはまだありません:
%1
そこに設計を保存しますか?</translation>
    </message>
    <message>
        <source>What was done before can&apos;t be undone any more.</source>
        <translation>それより前の操作は元に戻せなくなりました。</translation>
    </message>
    <message>
        <source>Its cell is %1.</source>
        <translation>そのセルは %1 です。</translation>
    </message>
    <message>
        <source>The error markers of rule checks are saved, too: &quot;Clear DRC&quot; in &quot;DRC Setup&quot; removes those of the current cell.</source>
        <translation>ルールチェックのエラーマーカーも保存されます。&quot;DRC 設定&quot; の &quot;DRC を消去&quot; で現在のセルのものを消せます。</translation>
    </message>
    <message>
        <source>The selected shapes are circles now. Undo takes that back.</source>
        <translation>選択した図形は円になりました。「元に戻す」で取り消せます。</translation>
    </message>
    <message>
        <source>The schematic window opens it.</source>
        <translation>回路図ウィンドウで開けます。</translation>
    </message>
    <message>
        <source>New designs have your own layers, not those of the bundle.</source>
        <translation>新しい設計のレイヤは、バンドルのものではなく、あなた自身のものです。</translation>
    </message>
    <message>
        <source>All masks and new designs have these layers now.</source>
        <translation>すべてのマスクと新しい設計が、このレイヤになりました。</translation>
    </message>
    <message>
        <source>The bundle loses the cells that the design no longer has.</source>
        <translation>設計にもうないセルは、バンドルからもなくなります。</translation>
    </message>
</context>
<context>
    <name>resistorMode</name>
    <message>
        <source>This conductor has too many shapes for the calculation of a resistance.</source>
        <translation>この導体は図形が多すぎて、抵抗を計算できません。</translation>
    </message>
</context>
<context>
    <name>rotateDialog</name>
    <message>
        <source>rotate</source>
        <translation>回転</translation>
    </message>
    <message>
        <source>Enter angle:</source>
        <translation>角度:</translation>
    </message>
    <message>
        <source>Center of Rotation</source>
        <translation>回転の中心</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>routeMode</name>
    <message>
        <source>Error: The area holds too many vias.</source>
        <translation>エラー: 領域に含まれるビアが多すぎます。</translation>
    </message>
    <message>
        <source>No room for Route Adjust: the neighbours are closer than the layer allows.</source>
        <translation>「配線を調整」の余地がありません: 隣の図形がレイヤの許す間隔より近くにあります。</translation>
    </message>
    <message>
        <source>%1 is no conductor.</source>
        <translation>%1 は導体ではありません。</translation>
    </message>
</context>
<context>
    <name>schematic</name>
    <message>
        <source>Components</source>
        <translation>コンポーネント</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>回路図</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>文書の変更を保存しますか?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>はい</translation>
    </message>
    <message>
        <source>No</source>
        <translation>いいえ</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
    <message>
        <source>Maskwerk: Schematic </source>
        <translation>Maskwerk: 回路図 </translation>
    </message>
    <message>
        <source>Schematic_</source>
        <translation>回路図_</translation>
    </message>
    <message>
        <source>The page could not be printed.</source>
        <translation>ページを印刷できませんでした。</translation>
    </message>
    <message>
        <source>screenshot save dialog</source>
        <translation>スクリーンショットの保存</translation>
    </message>
    <message>
        <source>File %1 can not be written.</source>
        <translation>ファイル %1 に書き込めません。</translation>
    </message>
    <message>
        <source>Sheet Name</source>
        <translation>シート名</translation>
    </message>
    <message>
        <source>There is a sheet %1 already.</source>
        <translation>シート %1 はすでに存在します。</translation>
    </message>
    <message>
        <source>Enter Sheet Name</source>
        <translation>シート名を入力</translation>
    </message>
    <message>
        <source>Razive</source>
        <translation>Razive</translation>
    </message>
    <message>
        <source>Pan Tools</source>
        <translation>移動ツール</translation>
    </message>
    <message>
        <source>Sheet Select</source>
        <translation>シートの選択</translation>
    </message>
    <message>
        <source>Draw</source>
        <translation>描画</translation>
    </message>
    <message>
        <source>Edit</source>
        <translation>編集</translation>
    </message>
    <message>
        <source>Navigation Tools</source>
        <translation>移動ツール</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>ファイル操作</translation>
    </message>
    <message>
        <source>Sheet</source>
        <translation>シート</translation>
    </message>
    <message>
        <source>File</source>
        <translation>ファイル</translation>
    </message>
    <message>
        <source>Zoom</source>
        <translation>ズーム</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>ヘルプ</translation>
    </message>
    <message>
        <source>This format can&apos;t hold all of the schematic: save it as &quot;mwx&quot;, too.</source>
        <translation>この形式には回路図のすべてを保存できません。&quot;mwx&quot; としても保存してください。</translation>
    </message>
    <message>
        <source>Pins have moved: check the wires of the block.</source>
        <translation>ピンが移動しました。ブロックの配線を確認してください。</translation>
    </message>
    <message>
        <source>It is placed as %1</source>
        <translation>配置先: %1</translation>
    </message>
    <message>
        <source>Changed in this schematic only. The library %1 keeps its component %2.</source>
        <translation>この回路図でのみ変更されました。ライブラリ %1 のコンポーネント %2 はそのままです。</translation>
    </message>
    <message>
        <source>Component %1 of the library %2 can be placed.</source>
        <translation>ライブラリ %2 のコンポーネント %1 を配置できます。</translation>
    </message>
    <message>
        <source>Each sheet is saved by itself. Still to be saved: %1</source>
        <translation>シートは 1 枚ずつ保存されます。未保存のシート: %1</translation>
    </message>
    <message>
        <source>%1 doesn&apos;t have these sheets yet:
%2
Do you want to save them there, too?</source>
        <translation>%1 には、まだ次のシートがありません:
%2
そこにも保存しますか?</translation>
    </message>
    <message>
        <source>The sheets of %1 are open already, with all later changes.
Do you want to open them as the file has them, too?</source>
        <translation>%1 のシートは、その後の変更を含めてすでに開いています。
ファイルに保存されているとおりのシートも開きますか?</translation>
    </message>
    <message>
        <source>To change %1 alone, choose Close Design and open it again.</source>
        <translation>%1 だけを変えるには、「デザインを閉じる」を選んでから開き直してください。</translation>
    </message>
    <message>
        <source>%1 has joined the sheets that were open. Save writes all of them.</source>
        <translation>%1 は開いていたシートに加わりました。「保存」はすべてを書き込みます。</translation>
    </message>
    <message>
        <source>It also has the other open sheets: %1</source>
        <translation>開いている他のシートも含まれます: %1</translation>
    </message>
    <message>
        <source>Do you want to delete the sheet %1? This can&apos;t be undone.</source>
        <translation>シート %1 を削除しますか? この操作は元に戻せません。</translation>
    </message>
</context>
<context>
    <name>schematicDisplay</name>
    <message>
        <source>Unknown file format!</source>
        <translation>不明なファイル形式です。</translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: its schematic is busy</source>
        <translation>「%1」は回路図が使用中のため省かれました</translation>
    </message>
    <message>
        <source>Schematic: Open File</source>
        <translation>回路図: ファイルを開く</translation>
    </message>
    <message>
        <source>Schematic: Save File</source>
        <translation>回路図: ファイルを保存</translation>
    </message>
    <message>
        <source>Save of Netlist-File</source>
        <translation>ネットリストの保存</translation>
    </message>
    <message>
        <source>Format:</source>
        <translation>形式:</translation>
    </message>
    <message>
        <source>The netlist lacks devices whose component is in no open library.</source>
        <translation>開いているライブラリにコンポーネントがないデバイスは、ネットリストに含まれていません。</translation>
    </message>
    <message>
        <source>Unknown netlist format.</source>
        <translation>不明なネットリスト形式です。</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Set Name</source>
        <translation>名前を設定</translation>
    </message>
    <message>
        <source>Edit</source>
        <translation>編集</translation>
    </message>
    <message>
        <source>Move Label</source>
        <translation>ラベルを移動</translation>
    </message>
    <message>
        <source>Move</source>
        <translation>移動</translation>
    </message>
    <message>
        <source>Copy</source>
        <translation>コピー</translation>
    </message>
    <message>
        <source>Rotate</source>
        <translation>回転</translation>
    </message>
    <message>
        <source>Mirror</source>
        <translation>反転</translation>
    </message>
    <message>
        <source>Cut</source>
        <translation>カット</translation>
    </message>
    <message>
        <source>Set Color</source>
        <translation>色を設定</translation>
    </message>
    <message>
        <source>Remove Global</source>
        <translation>グローバルを解除</translation>
    </message>
    <message>
        <source>Set Global</source>
        <translation>グローバルにする</translation>
    </message>
    <message>
        <source>Delete</source>
        <translation>削除</translation>
    </message>
    <message>
        <source>Copy to Clipboard</source>
        <translation>クリップボードにコピー</translation>
    </message>
    <message>
        <source>Edit Parameter</source>
        <translation>パラメータを編集</translation>
    </message>
    <message>
        <source>Show Schematic</source>
        <translation>回路図を表示</translation>
    </message>
    <message>
        <source>Paste from Clipboard</source>
        <translation>クリップボードから貼り付け</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
    <message>
        <source>Change Component to </source>
        <translation>コンポーネントを次に変更: </translation>
    </message>
    <message>
        <source>&quot;%1&quot; was left out: it would contain itself</source>
        <translation>「%1」は自身を含むことになるため省かれました</translation>
    </message>
    <message>
        <source>The ports of a block have changed: &quot;Use as Component&quot; there.</source>
        <translation>ブロックのポートが変わりました。そのシートで「コンポーネントとして使用」を実行してください。</translation>
    </message>
    <message>
        <source>The ports of a block have changed: set a new symbol for its component.</source>
        <translation>ブロックのポートが変わりました。そのコンポーネントに新しいシンボルを設定してください。</translation>
    </message>
    <message>
        <source>The netlist text of a component names pins that its symbol lacks.</source>
        <translation>コンポーネントのネットリストテキストが、そのシンボルにないピンを指しています。</translation>
    </message>
    <message>
        <source>A block lies in itself: its netlist has no end.</source>
        <translation>ブロックが自分自身を含んでいます: ネットリストが終わりません。</translation>
    </message>
    <message>
        <source>Another device has the name &quot;%1&quot;</source>
        <translation>「%1」という名前のデバイスが既にあります</translation>
    </message>
    <message>
        <source>Different components define a sub-circuit of the same name: simulators take one of them.</source>
        <translation>異なるコンポーネントが同じ名前のサブ回路を定義しています。シミュレータはそのうちの一つだけを使います。</translation>
    </message>
    <message>
        <source>Add Port</source>
        <translation>ポートを追加</translation>
    </message>
    <message>
        <source>Enter Name:</source>
        <translation>名前を入力:</translation>
    </message>
    <message>
        <source>Add Busport</source>
        <translation>バスポートを追加</translation>
    </message>
    <message>
        <source>A wire passes a pin that it isn&apos;t connected with.</source>
        <translation>配線がピンの上を通っていますが、つながっていません。</translation>
    </message>
    <message>
        <source>A wire has a name that no port of its bus has. Commas separate names: a0,a1,a2.</source>
        <translation>バスのどのポートにもない名前の配線があります。名前はコンマで区切ります：a0,a1,a2。</translation>
    </message>
    <message>
        <source>Both pins of %1 are connected with each other.</source>
        <translation>%1 の両方のピンが互いにつながっています。</translation>
    </message>
    <message>
        <source>Enter Nodes to be connected, separated by &apos;,&apos;:</source>
        <translation>接続するノードを「,」で区切って入力:</translation>
    </message>
    <message>
        <source>Add Text</source>
        <translation>テキストを追加</translation>
    </message>
    <message>
        <source>Enter Text:</source>
        <translation>テキスト:</translation>
    </message>
    <message>
        <source>Simulators read only the beginning of a value such as 4k7 or 4,7k: write 4.7k.</source>
        <translation>シミュレータは 4k7 や 4,7k のような値の先頭しか読みません。4.7k と書いてください。</translation>
    </message>
    <message>
        <source>A value names a parameter that only a placed block has.</source>
        <translation>値が、配置されたブロックだけが持つパラメータを指しています。</translation>
    </message>
    <message>
        <source>Different models have the same name: simulators take one of them.</source>
        <translation>異なるモデルが同じ名前を持っています。シミュレータはそのうち 1 つだけを使います。</translation>
    </message>
    <message>
        <source>A value is empty.</source>
        <translation>値が空です。</translation>
    </message>
    <message>
        <source>The schematic uses an open library. Another one of the same name lies beside it: to use that, open it with &quot;Add Library&quot;.</source>
        <translation>回路図は開いているライブラリを使用しています。同じ名前の別のライブラリが隣にあります。それを使うには「ライブラリを追加」で開いてください。</translation>
    </message>
    <message>
        <source>%1 instead of %2</source>
        <translation>%2 の代わりに %1</translation>
    </message>
    <message>
        <source>The net keeps the name of its port: set that one</source>
        <translation>ネットはポートの名前のままです。ポートの名前を変更してください</translation>
    </message>
    <message>
        <source>The ground inside a block is one of its ports, and nothing is connected to that.</source>
        <translation>ブロック内のグラウンドはそのポートの一つですが、そこには何も接続されていません。</translation>
    </message>
    <message>
        <source>Several libraries have the name that the schematic gives. The open one counts, and of several the first: remove it to use another one.</source>
        <translation>回路図が示す名前のライブラリが複数あります。開いているもの、複数あれば最初のものが使われます。別のものを使うには、それを外してください。</translation>
    </message>
    <message>
        <source>The netlist lacks a value of a device: this format has no place for it.</source>
        <translation>ネットリストに部品の値が一つ足りません。この形式にはそれを書く場所がありません。</translation>
    </message>
    <message>
        <source>All %1 labels of the net have the new name. Label Node changes only one.</source>
        <translation>ネットの %1 個の名前をすべて変えました。「ノードに名前を付ける」は一つだけを変えます。</translation>
    </message>
    <message>
        <source>Click a wire or a pin.</source>
        <translation>配線かピンをクリックしてください。</translation>
    </message>
    <message>
        <source>Not in the netlist: %1</source>
        <translation>ネットリストにありません: %1</translation>
    </message>
    <message>
        <source>%1 is called %2 here now. Undo brings the name back.</source>
        <translation>%1 はここでは %2 になりました。元に戻すと名前が戻ります。</translation>
    </message>
</context>
<context>
    <name>schematicPage</name>
    <message>
        <source>def. pin</source>
        <translation>既定ピン</translation>
    </message>
    <message>
        <source>def. dev</source>
        <translation>既定デバイス</translation>
    </message>
    <message>
        <source>def. text</source>
        <translation>既定テキスト</translation>
    </message>
    <message>
        <source>def. inst.</source>
        <translation>既定配置</translation>
    </message>
    <message>
        <source>wire color</source>
        <translation>ワイヤの色</translation>
    </message>
    <message>
        <source>bus color</source>
        <translation>バスの色</translation>
    </message>
    <message>
        <source>For imported symbols only</source>
        <translation>インポートしたシンボルのみ</translation>
    </message>
</context>
<context>
    <name>scriptChange</name>
    <message>
        <source>What this script has done can&apos;t be undone.</source>
        <translation>このスクリプトが行ったことは元に戻せません。</translation>
    </message>
</context>
<context>
    <name>selectCell</name>
    <message>
        <source>and more ...</source>
        <translation>など ...</translation>
    </message>
</context>
<context>
    <name>selectCellDialog</name>
    <message>
        <source>Select Cell</source>
        <translation>セルを選ぶ</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>selectElement</name>
    <message>
        <source>and more ...</source>
        <translation>など ...</translation>
    </message>
    <message>
        <source>list selected elements only</source>
        <translation>選択した要素だけを表示</translation>
    </message>
</context>
<context>
    <name>selectElementDialog</name>
    <message>
        <source>Select Element</source>
        <translation>要素を選ぶ</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>selectGridDialog</name>
    <message>
        <source>Select Grid</source>
        <translation>グリッドを選ぶ</translation>
    </message>
    <message>
        <source>In this dialog the Grid and the Offset of the Grid can be adjusted.</source>
        <translation>グリッドとそのオフセットを調整します。</translation>
    </message>
    <message>
        <source>grid automatic</source>
        <translation>自動グリッド</translation>
    </message>
    <message>
        <source>grid</source>
        <translation>グリッド</translation>
    </message>
    <message>
        <source>offset</source>
        <translation>オフセット</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
    <message>
        <source>minimum grid</source>
        <translation>最小グリッド</translation>
    </message>
</context>
<context>
    <name>selectLabeledShapesDialog</name>
    <message>
        <source>Select Labeled Shapes</source>
        <translation>ラベル付き図形を選択</translation>
    </message>
    <message>
        <source>text layer</source>
        <translation>テキストのレイヤ</translation>
    </message>
    <message>
        <source>label</source>
        <translation>ラベル</translation>
    </message>
    <message>
        <source>(leave empty for all labels)</source>
        <translation>(空欄ですべてのラベル)</translation>
    </message>
    <message>
        <source>shape layer</source>
        <translation>図形のレイヤ</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>selectLayerDialog</name>
    <message>
        <source>choose layer</source>
        <translation>レイヤを選ぶ</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>selectStatistic</name>
    <message>
        <source>path</source>
        <translation>パス</translation>
    </message>
    <message>
        <source>box</source>
        <translation>ボックス</translation>
    </message>
    <message>
        <source>polygon</source>
        <translation>ポリゴン</translation>
    </message>
    <message>
        <source>text</source>
        <translation>テキスト</translation>
    </message>
    <message>
        <source>vertex</source>
        <translation>頂点</translation>
    </message>
    <message>
        <source>none</source>
        <translation>なし</translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation>図形</translation>
    </message>
    <message>
        <source>References</source>
        <translation>参照</translation>
    </message>
    <message>
        <source>Layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>Select Statistic</source>
        <translation>選択の統計</translation>
    </message>
</context>
<context>
    <name>selectViewDialog</name>
    <message>
        <source>OpenAccess View</source>
        <translation>OpenAccess ビュー</translation>
    </message>
    <message>
        <source>Library</source>
        <translation>ライブラリ</translation>
    </message>
    <message>
        <source>Cell</source>
        <translation>セル</translation>
    </message>
    <message>
        <source>View</source>
        <translation>ビュー</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>selectwidget</name>
    <message>
        <source>This bar indicates all selected element in the actual cell.</source>
        <translation>現在のセルで選択中の要素を示します。</translation>
    </message>
</context>
<context>
    <name>setUserunitDialog</name>
    <message>
        <source>Set User Units</source>
        <translation>ユーザー単位を設定</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>setup</name>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
</context>
<context>
    <name>setupWindow</name>
    <message>
        <source>Select Font</source>
        <translation>フォントを選ぶ</translation>
    </message>
    <message>
        <source>Supported Formats</source>
        <translation>対応形式</translation>
    </message>
    <message>
        <source>All Files</source>
        <translation>すべてのファイル</translation>
    </message>
    <message>
        <source>choose oa plugin</source>
        <translation>OpenAccess プラグインを選ぶ</translation>
    </message>
    <message>
        <source>plug ins</source>
        <translation>プラグイン</translation>
    </message>
    <message>
        <source>all files</source>
        <translation>すべてのファイル</translation>
    </message>
    <message>
        <source>Choose Macro Directory</source>
        <translation>マクロのフォルダを選ぶ</translation>
    </message>
    <message>
        <source>Choose Autostart Macro</source>
        <translation>自動起動マクロを選ぶ</translation>
    </message>
    <message>
        <source>automatic</source>
        <translation>自動</translation>
    </message>
    <message>
        <source>always as blocks</source>
        <translation>常にブロック</translation>
    </message>
    <message>
        <source>always as list</source>
        <translation>常にリスト</translation>
    </message>
    <message>
        <source>Shapes</source>
        <translation>図形</translation>
    </message>
    <message>
        <source>Fileformat</source>
        <translation>ファイル形式</translation>
    </message>
    <message>
        <source>Design</source>
        <translation>デザイン</translation>
    </message>
    <message>
        <source>Display</source>
        <translation>表示</translation>
    </message>
    <message>
        <source>User Interface</source>
        <translation>ユーザーインターフェース</translation>
    </message>
    <message>
        <source>Macro</source>
        <translation>マクロ</translation>
    </message>
    <message>
        <source>Netlist</source>
        <translation>ネットリスト</translation>
    </message>
    <message>
        <source>Schematic</source>
        <translation>回路図</translation>
    </message>
    <message>
        <source>Misc</source>
        <translation>その他</translation>
    </message>
    <message>
        <source>Database units of %1 m are too coarse for this design: %2 shapes vanish, and %3 others change. Undo can&apos;t bring them back. Change the unit all the same?</source>
        <translation>%1 m のデータベース単位はこの設計には粗すぎます。%2 個の図形が消え、ほかの %3 個が変わります。元に戻すことはできません。それでも単位を変更しますか?</translation>
    </message>
    <message>
        <source>In database units</source>
        <translation>データベース単位</translation>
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
        <translation>設定</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>ヘルプ</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>sfiledialog</name>
    <message>
        <source>All Files</source>
        <translation>すべてのファイル</translation>
    </message>
    <message>
        <source>supported Formats</source>
        <translation>対応形式</translation>
    </message>
    <message>
        <source>Open</source>
        <translation>開く</translation>
    </message>
    <message>
        <source>Save</source>
        <translation>保存</translation>
    </message>
    <message>
        <source>Import to Library</source>
        <translation>ライブラリへインポート</translation>
    </message>
</context>
<context>
    <name>shapesPage</name>
    <message>
        <source>general</source>
        <translation>全般</translation>
    </message>
    <message>
        <source>shape constraint</source>
        <translation>図形の制約</translation>
    </message>
    <message>
        <source>all angle</source>
        <translation>すべての角度</translation>
    </message>
    <message>
        <source>fine angle (5°)</source>
        <translation>細かい角度 (5°)</translation>
    </message>
    <message>
        <source>polygon checks</source>
        <translation>ポリゴンの検査</translation>
    </message>
    <message>
        <source>remove not needed points</source>
        <translation>不要な点を除去</translation>
    </message>
    <message>
        <source>fix self-intersecting polygons</source>
        <translation>自己交差するポリゴンを修正</translation>
    </message>
    <message>
        <source>If unsure, say yes.</source>
        <translation>迷ったときは「はい」を選んでください。</translation>
    </message>
    <message>
        <source>defaults</source>
        <translation>既定値</translation>
    </message>
    <message>
        <source>path</source>
        <translation>パス</translation>
    </message>
    <message>
        <source>width</source>
        <translation>幅</translation>
    </message>
    <message>
        <source>caps</source>
        <translation>端</translation>
    </message>
    <message>
        <source>no caps</source>
        <translation>端なし</translation>
    </message>
    <message>
        <source>round caps</source>
        <translation>丸い端</translation>
    </message>
    <message>
        <source>square caps</source>
        <translation>四角い端</translation>
    </message>
    <message>
        <source>text</source>
        <translation>テキスト</translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation>負の値: 縮尺によらない</translation>
    </message>
    <message>
        <source>presentation</source>
        <translation>表示</translation>
    </message>
    <message>
        <source>left</source>
        <translation>左</translation>
    </message>
    <message>
        <source>mid</source>
        <translation>中央</translation>
    </message>
    <message>
        <source>right</source>
        <translation>右</translation>
    </message>
    <message>
        <source>top</source>
        <translation>上</translation>
    </message>
    <message>
        <source>center</source>
        <translation>中心</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>下</translation>
    </message>
    <message>
        <source>angle resolution</source>
        <translation>角度の分解能</translation>
    </message>
    <message>
        <source>angle/point</source>
        <translation>角度/点</translation>
    </message>
    <message>
        <source>bezier iteration</source>
        <translation>ベジェの繰り返し</translation>
    </message>
    <message>
        <source>Degrees from one point of a circle to the next</source>
        <translation>円の点から次の点までの角度(度)</translation>
    </message>
    <message>
        <source>Also corners that lie less than 2 database units beside an edge: a file with fine curves differs a little when it has been opened and saved.</source>
        <translation>辺から 2 データベース単位未満の角も取り除きます。細かい曲線のあるファイルは、開いて保存すると少し変わります。</translation>
    </message>
</context>
<context>
    <name>sheet</name>
    <message>
        <source>Pins have lost their connections: check the wires.</source>
        <translation>ピンの接続が失われました。配線を確認してください。</translation>
    </message>
</context>
<context>
    <name>shortKeyButton</name>
    <message>
        <source>none</source>
        <translation>なし</translation>
    </message>
</context>
<context>
    <name>sizeLayerDialog</name>
    <message>
        <source>Size Layer</source>
        <translation>レイヤのサイズ調整</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>size adjust</source>
        <translation>サイズ調整</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>sizeadjustDialog</name>
    <message>
        <source>Sizeadjust</source>
        <translation>サイズ調整</translation>
    </message>
    <message>
        <source>value</source>
        <translation>値</translation>
    </message>
    <message>
        <source>asymmetric sizing</source>
        <translation>非対称なサイズ調整</translation>
    </message>
    <message>
        <source>value X</source>
        <translation>X の値</translation>
    </message>
    <message>
        <source>value Y</source>
        <translation>Y の値</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>slotSelectDialog</name>
    <message>
        <source>Insert Slots</source>
        <translation>スロットを挿入</translation>
    </message>
    <message>
        <source>width and minimum distance</source>
        <translation>幅と最小間隔</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>source</name>
    <message>
        <source>Non orthogonal transformations are not possible</source>
        <translation>直交でない変換はできません</translation>
    </message>
    <message>
        <source>invalid code %1</source>
        <translation>不正なコード %1</translation>
    </message>
    <message>
        <source>invalid code</source>
        <translation>不正なコード</translation>
    </message>
    <message>
        <source>File empty.</source>
        <translation>ファイルが空です。</translation>
    </message>
    <message>
        <source>File corrupt.</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>Open of SOURCE-File</source>
        <translation>SOURCE ファイルを開く</translation>
    </message>
    <message>
        <source>Import of SOURCE-File</source>
        <translation>SOURCE ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with SOURCE-File</source>
        <translation>SOURCE ファイルで更新</translation>
    </message>
    <message>
        <source>Too many cells with the same name.</source>
        <translation>同じ名前のセルが多すぎます。</translation>
    </message>
    <message>
        <source>SOURCE is setup with a different database unit, database units fitted.</source>
        <translation>SOURCE には別のデータベース単位が設定されているため、データベース単位を合わせました。</translation>
    </message>
    <message>
        <source>Save of SOURCE-File</source>
        <translation>SOURCE ファイルの保存</translation>
    </message>
    <message>
        <source>The design is too large for the database unit of SOURCE.</source>
        <translation>デザインが SOURCE のデータベース単位には大きすぎます。</translation>
    </message>
    <message>
        <source>File is incomplete.</source>
        <translation>ファイルが不完全です。</translation>
    </message>
    <message>
        <source>Text is too long, its end is not saved.</source>
        <translation>テキストが長すぎるため、末尾は保存されません。</translation>
    </message>
    <message>
        <source>Text has characters that the file lacks.</source>
        <translation>テキストにはファイルで使えない文字があります。</translation>
    </message>
    <message>
        <source>Text is too large for the file, it is saved smaller.</source>
        <translation>テキストはファイルには大きすぎるため、小さくして保存されます。</translation>
    </message>
    <message>
        <source>Polygon cannot be saved.</source>
        <translation>ポリゴンを保存できません。</translation>
    </message>
    <message>
        <source>Path cannot be saved.</source>
        <translation>パスを保存できません。</translation>
    </message>
    <message>
        <source>cellref magnification is ignored</source>
        <translation>セル参照の倍率は無視されます</translation>
    </message>
    <message>
        <source>The array is too large for its spacings, which are changed.</source>
        <translation>配列が間隔に対して大きすぎるため、間隔が変更されます。</translation>
    </message>
    <message>
        <source>Out of Range (write signed word)</source>
        <translation>範囲外です (符号付きワード)</translation>
    </message>
</context>
<context>
    <name>statistic</name>
    <message>
        <source>filename</source>
        <translation>ファイル名</translation>
    </message>
    <message>
        <source>Design Statistic</source>
        <translation>デザインの統計</translation>
    </message>
    <message>
        <source>cells</source>
        <translation>セル</translation>
    </message>
    <message>
        <source>top cells</source>
        <translation>最上位セル</translation>
    </message>
    <message>
        <source>cellref arrays</source>
        <translation>セル配列</translation>
    </message>
    <message>
        <source>cellrefs</source>
        <translation>セル参照</translation>
    </message>
    <message>
        <source>path</source>
        <translation>パス</translation>
    </message>
    <message>
        <source>box</source>
        <translation>ボックス</translation>
    </message>
    <message>
        <source>polygon</source>
        <translation>ポリゴン</translation>
    </message>
    <message>
        <source>text</source>
        <translation>テキスト</translation>
    </message>
    <message>
        <source>vertex</source>
        <translation>頂点</translation>
    </message>
    <message>
        <source>current cells</source>
        <translation>現在のセル</translation>
    </message>
    <message>
        <source>cell name</source>
        <translation>セル名</translation>
    </message>
    <message>
        <source>size</source>
        <translation>サイズ</translation>
    </message>
    <message>
        <source>minimum</source>
        <translation>最小</translation>
    </message>
    <message>
        <source>maximum</source>
        <translation>最大</translation>
    </message>
</context>
<context>
    <name>stretchedReferences</name>
    <message>
        <source>A block that isn&apos;t in the file can&apos;t be stretched.</source>
        <translation>ファイルにないブロックは伸縮できません。</translation>
    </message>
</context>
<context>
    <name>svg</name>
    <message>
        <source>This is not an SVG file/Unknown main entry</source>
        <translation>SVG ファイルではないか、最上位項目が不明です</translation>
    </message>
    <message>
        <source>Lengths are out of range.</source>
        <translation>長さが範囲外です。</translation>
    </message>
    <message>
        <source>(line %1)</source>
        <translation>(%1 行)</translation>
    </message>
    <message>
        <source>unknown/unsupported element</source>
        <translation>不明または未対応の要素</translation>
    </message>
    <message>
        <source>unknown/unsupported transformation</source>
        <translation>不明または未対応の変換</translation>
    </message>
    <message>
        <source>Groups are nested too deeply.</source>
        <translation>グループの入れ子が深すぎます。</translation>
    </message>
    <message>
        <source>unknown/unsupported subelement</source>
        <translation>不明または未対応の下位要素</translation>
    </message>
    <message>
        <source>referenced cell not found</source>
        <translation>参照先のセルが見つかりません</translation>
    </message>
    <message>
        <source>Open of SVG-File</source>
        <translation>SVG ファイルを開く</translation>
    </message>
    <message>
        <source>Import of SVG-File</source>
        <translation>SVG ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with SVG-File</source>
        <translation>SVG ファイルで更新</translation>
    </message>
    <message>
        <source>Can not open File.</source>
        <translation>ファイルを開けません。</translation>
    </message>
    <message>
        <source>Lengths with other units than px are not supported.</source>
        <translation>px 以外の単位の長さには対応していません。</translation>
    </message>
    <message>
        <source>Hierarchical design can not be display by some svg viewers.</source>
        <translation>一部の SVG ビューアは階層のあるデザインを表示できません。</translation>
    </message>
    <message>
        <source>Array is too large for the file, data lost!</source>
        <translation>配列がファイルには大きすぎるため、データが失われました。</translation>
    </message>
    <message>
        <source>Cellrefarrays saved as cellrefs</source>
        <translation>セル配列をセル参照として保存しました</translation>
    </message>
    <message>
        <source>circular cell reference, saving not possible</source>
        <translation>セル参照が循環しているため保存できません</translation>
    </message>
    <message>
        <source>Save of SVG-File</source>
        <translation>SVG ファイルの保存</translation>
    </message>
    <message>
        <source>Skewed cells keep their shape.</source>
        <translation>せん断されたセルは元の形のままです。</translation>
    </message>
    <message>
        <source>Stretched texts keep their shape.</source>
        <translation>伸縮されたテキストは元の形のままです。</translation>
    </message>
    <message>
        <source>The picture shows the top cell only, others are in the file unseen.</source>
        <translation>画像には最上位のセルだけが表示され、他のセルは見えない形でファイルに入っています。</translation>
    </message>
    <message>
        <source>Colours and widths of style sheets are missing</source>
        <translation>スタイルシートの色と幅が反映されていません</translation>
    </message>
</context>
<context>
    <name>svgSchematic</name>
    <message>
        <source>Save of SVG-File</source>
        <translation>SVG ファイルの保存</translation>
    </message>
</context>
<context>
    <name>symbolWidget</name>
    <message>
        <source>Label ...</source>
        <translation>ラベル ...</translation>
    </message>
</context>
<context>
    <name>technologyLayersDialog</name>
    <message>
        <source>Extracted from the LayerManager</source>
        <translation>レイヤマネージャから取得</translation>
    </message>
</context>
<context>
    <name>technologySizes</name>
    <message>
        <source>Routing keeps this distance between tracks.</source>
        <translation>配線は、配線どうしの間にこの間隔を空けます。</translation>
    </message>
    <message>
        <source>Routing draws tracks of this width.</source>
        <translation>配線はこの幅で引かれます。</translation>
    </message>
    <message>
        <source>Routing draws vias of this width.</source>
        <translation>配線はこの幅のビアを描きます。</translation>
    </message>
    <message>
        <source>Routing keeps this distance between vias.</source>
        <translation>配線は、ビアどうしの間にこの間隔を空けます。</translation>
    </message>
    <message>
        <source>So far the conductor above reaches beyond a via.</source>
        <translation>上の導体がビアからはみ出す長さ。</translation>
    </message>
    <message>
        <source>So far the conductor below reaches beyond a via.</source>
        <translation>下の導体がビアからはみ出す長さ。</translation>
    </message>
</context>
<context>
    <name>textDisplay</name>
    <message>
        <source>Open of Text-File</source>
        <translation>テキストファイルを開く</translation>
    </message>
    <message>
        <source>The file isn&apos;t a text.</source>
        <translation>ファイルがテキストではありません。</translation>
    </message>
    <message>
        <source>Save of Text-File</source>
        <translation>テキストファイルの保存</translation>
    </message>
    <message>
        <source>The text holds characters that its encoding &quot;%1&quot; lacks.</source>
        <translation>テキストに、エンコーディング「%1」にない文字があります。</translation>
    </message>
</context>
<context>
    <name>textEdit</name>
    <message>
        <source>A macro is still running, abort it?</source>
        <translation>マクロが実行中です。中止しますか?</translation>
    </message>
    <message>
        <source>File</source>
        <translation>ファイル</translation>
    </message>
    <message>
        <source>Help</source>
        <translation>ヘルプ</translation>
    </message>
    <message>
        <source>File Operations</source>
        <translation>ファイル操作</translation>
    </message>
    <message>
        <source>Search</source>
        <translation>検索</translation>
    </message>
    <message>
        <source>replace with</source>
        <translation>置換後</translation>
    </message>
    <message>
        <source>Files</source>
        <translation>ファイル</translation>
    </message>
    <message>
        <source>Exec</source>
        <translation>実行</translation>
    </message>
    <message>
        <source>Text Edit</source>
        <translation>テキストエディタ</translation>
    </message>
    <message>
        <source>Do you want to save the changes to the document?</source>
        <translation>文書の変更を保存しますか?</translation>
    </message>
    <message>
        <source>Yes</source>
        <translation>はい</translation>
    </message>
    <message>
        <source>No</source>
        <translation>いいえ</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
    <message>
        <source>The text that was searched for isn&apos;t there any more.</source>
        <translation>検索した文字列はもうありません。</translation>
    </message>
    <message>
        <source>Only macros, scripts and layouts can be run.</source>
        <translation>実行できるのはマクロ、スクリプト、レイアウトだけです。</translation>
    </message>
</context>
<context>
    <name>textFileWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>フォーム</translation>
    </message>
</context>
<context>
    <name>textproperties</name>
    <message>
        <source>pixel</source>
        <translation>ピクセル</translation>
    </message>
</context>
<context>
    <name>textpropertiesdialog</name>
    <message>
        <source>Text Properties</source>
        <translation>テキストのプロパティ</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>text</source>
        <translation>テキスト</translation>
    </message>
    <message>
        <source>width</source>
        <translation>幅</translation>
    </message>
    <message>
        <source>negative for scale independent</source>
        <translation>負の値: 縮尺によらない</translation>
    </message>
    <message>
        <source>origin</source>
        <translation>原点</translation>
    </message>
    <message>
        <source>datatype</source>
        <translation>データタイプ</translation>
    </message>
    <message>
        <source>presentation</source>
        <translation>表示</translation>
    </message>
    <message>
        <source>left</source>
        <translation>左</translation>
    </message>
    <message>
        <source>mid</source>
        <translation>中央</translation>
    </message>
    <message>
        <source>right</source>
        <translation>右</translation>
    </message>
    <message>
        <source>top</source>
        <translation>上</translation>
    </message>
    <message>
        <source>center</source>
        <translation>中心</translation>
    </message>
    <message>
        <source>bottom</source>
        <translation>下</translation>
    </message>
    <message>
        <source>transformation</source>
        <translation>変換</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>timewidget</name>
    <message>
        <source>running</source>
        <translation>実行中</translation>
    </message>
    <message>
        <source>Abort</source>
        <translation>中止</translation>
    </message>
</context>
<context>
    <name>tld</name>
    <message>
        <source>File corrupt.</source>
        <translation>ファイルが破損しています。</translation>
    </message>
    <message>
        <source>layer out of range</source>
        <translation>レイヤが範囲外です</translation>
    </message>
    <message>
        <source>Can not open File: %1</source>
        <translation>ファイルを開けません: %1</translation>
    </message>
    <message>
        <source>Open of TLD/TLC-File</source>
        <translation>TLD/TLC ファイルを開く</translation>
    </message>
    <message>
        <source>Import of TLD/TLC-File</source>
        <translation>TLD/TLC ファイルのインポート</translation>
    </message>
    <message>
        <source>Update with TLD/TLC-File</source>
        <translation>TLD/TLC ファイルで更新</translation>
    </message>
    <message>
        <source>Save of TLD-File</source>
        <translation>TLD ファイルの保存</translation>
    </message>
    <message>
        <source>TLD file format can not be saved. Choose an other format!</source>
        <translation>TLD 形式では保存できません。別の形式を選んでください。</translation>
    </message>
</context>
<context>
    <name>toMeshDialog</name>
    <message>
        <source>Convert to Mesh</source>
        <translation>メッシュに変換</translation>
    </message>
    <message>
        <source>width and space</source>
        <translation>幅と間隔</translation>
    </message>
    <message>
        <source>OK</source>
        <translation>OK</translation>
    </message>
    <message>
        <source>Cancel</source>
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>tolvaneTech</name>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
</context>
<context>
    <name>translationModule</name>
    <message>
        <source>Translation</source>
        <translation>翻訳</translation>
    </message>
    <message>
        <source>No translation source file found!</source>
        <translation>翻訳ソースファイルが見つかりません。</translation>
    </message>
    <message>
        <source>The translation can not be prepared.</source>
        <translation>翻訳を準備できません。</translation>
    </message>
    <message>
        <source>The program can not be started again.</source>
        <translation>プログラムをもう一度起動できません。</translation>
    </message>
    <message>
        <source>The translation can not be stored.</source>
        <translation>翻訳を保存できません。</translation>
    </message>
    <message>
        <source>File stored!&lt;br&gt;Improvements will take effect with the next restart.&lt;br&gt;&lt;br&gt;Please mail file &apos;&lt;i&gt;%1&lt;/i&gt;&apos; to &lt;a href=&quot;mailto:%2&quot;&gt;%2&lt;/a&gt; to add your improvement the Maskwerk project!</source>
        <translation>ファイルを保存しました。&lt;br&gt;改善は次の起動から有効になります。&lt;br&gt;&lt;br&gt;改善を Maskwerk プロジェクトに加えるには、ファイル「&lt;i&gt;%1&lt;/i&gt;」を &lt;a href=&quot;mailto:%2&quot;&gt;%2&lt;/a&gt; へお送りください。</translation>
    </message>
</context>
<context>
    <name>translationWidgetDialog</name>
    <message>
        <source>Form</source>
        <translation>フォーム</translation>
    </message>
</context>
<context>
    <name>unitSelector</name>
    <message>
        <source>use user units</source>
        <translation>ユーザー単位を使う</translation>
    </message>
    <message>
        <source>other:</source>
        <translation>その他:</translation>
    </message>
</context>
<context>
    <name>userinterfacePage</name>
    <message>
        <source>general</source>
        <translation>全般</translation>
    </message>
    <message>
        <source>language</source>
        <translation>言語</translation>
    </message>
    <message>
        <source>Changes will take effect after program restart!</source>
        <translation>変更はプログラムの再起動後に有効になります。</translation>
    </message>
    <message>
        <source>window style</source>
        <translation>ウィンドウのスタイル</translation>
    </message>
    <message>
        <source>window options</source>
        <translation>ウィンドウのオプション</translation>
    </message>
    <message>
        <source>show menubar</source>
        <translation>メニューバーを表示</translation>
    </message>
    <message>
        <source>show menu icons</source>
        <translation>メニューのアイコンを表示</translation>
    </message>
    <message>
        <source>swap scroll direction</source>
        <translation>スクロール方向を逆に</translation>
    </message>
    <message>
        <source>layer</source>
        <translation>レイヤ</translation>
    </message>
    <message>
        <source>displayed layer controls</source>
        <translation>表示するレイヤの数</translation>
    </message>
    <message>
        <source>(restart to update mainmenu)</source>
        <translation>(メインメニューの更新には再起動が必要)</translation>
    </message>
    <message>
        <source>hide unused layers after loading</source>
        <translation>読み込み後に未使用レイヤを隠す</translation>
    </message>
    <message>
        <source>mode</source>
        <translation>モード</translation>
    </message>
    <message>
        <source>Maskwerk Default Mode</source>
        <translation>Maskwerk の既定モード</translation>
    </message>
    <message>
        <source>Viewer Mode</source>
        <translation>ビューアモード</translation>
    </message>
    <message>
        <source>Basic Mode</source>
        <translation>基本モード</translation>
    </message>
    <message>
        <source>Reduced/Intermediate Mode</source>
        <translation>縮小/中間モード</translation>
    </message>
    <message>
        <source>Full Mode</source>
        <translation>完全モード</translation>
    </message>
    <message>
        <source>Custom Mode</source>
        <translation>カスタムモード</translation>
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
        <translation>キャンセル</translation>
    </message>
</context>
<context>
    <name>vhdlParser</name>
    <message>
        <source>keyword expected</source>
        <translation>キーワードが必要です</translation>
    </message>
    <message>
        <source>A port of this type has no net.</source>
        <translation>この型のポートにはネットがありません。</translation>
    </message>
    <message>
        <source>semicolon expected</source>
        <translation>セミコロンが必要です</translation>
    </message>
    <message>
        <source>parse error, not supported VHDL syntax</source>
        <translation>構文エラー、未対応の VHDL 構文です</translation>
    </message>
    <message>
        <source>&apos;(&apos; expected</source>
        <translation>&apos;(&apos; が必要です</translation>
    </message>
    <message>
        <source>&apos;)&apos; expected</source>
        <translation>&apos;)&apos; が必要です</translation>
    </message>
    <message>
        <source>&apos;:&apos; expected</source>
        <translation>&apos;:&apos; が必要です</translation>
    </message>
    <message>
        <source>number expected</source>
        <translation>数値が必要です</translation>
    </message>
    <message>
        <source>row</source>
        <translation>行</translation>
    </message>
</context>
<context>
    <name>view3dModule</name>
    <message>
        <source>Save of the 3D View</source>
        <translation>3D ビューの保存</translation>
    </message>
    <message>
        <source>There is no 3D view to save.</source>
        <translation>保存する 3D ビューがありません。</translation>
    </message>
    <message>
        <source>System</source>
        <translation>システム</translation>
    </message>
    <message>
        <source>This function is not available
due to an inadequate graphics card</source>
        <translation>このグラフィックカードでは
この機能を利用できません</translation>
    </message>
    <message>
        <source>Rotate X</source>
        <translation>X 回転</translation>
    </message>
    <message>
        <source>Rotate Y</source>
        <translation>Y 回転</translation>
    </message>
    <message>
        <source>Rotate Z</source>
        <translation>Z 回転</translation>
    </message>
    <message>
        <source>The file is empty: nothing lies on a visible layer with a thickness.</source>
        <translation>ファイルは空です: 厚さのある表示中のレイヤには何もありません。</translation>
    </message>
    <message>
        <source>The current cell is taken for a cross section of the wafer.
The heights of %1 layers change. Do you want that?</source>
        <translation>現在のセルをウェハーの断面として扱います。
%1 個のレイヤの高さが変わります。よろしいですか?</translation>
    </message>
</context>
<context>
    <name>wholeFile</name>
    <message>
        <source>The file could not be replaced. All of the new one is in %1</source>
        <translation>ファイルを置き換えられませんでした。新しいファイルの全体は %1 にあります</translation>
    </message>
    <message>
        <source>The old file is unchanged.</source>
        <translation>以前のファイルはそのままです。</translation>
    </message>
    <message>
        <source>No file was written.</source>
        <translation>ファイルは書き込まれませんでした。</translation>
    </message>
    <message>
        <source>The file could not be written: %1.</source>
        <translation>ファイルに書き込めませんでした: %1。</translation>
    </message>
</context>
<context>
    <name>window3d</name>
    <message>
        <source>3D View</source>
        <translation>3D ビュー</translation>
    </message>
    <message>
        <source>The 3D view may fail
due to an inadequate graphics card</source>
        <translation>このグラフィックカードでは
3D ビューが動かない可能性があります</translation>
    </message>
    <message>
        <source>The quality of the 3D view is reduced
due to an inadequate graphics card</source>
        <translation>このグラフィックカードでは
3D ビューの品質が下がります</translation>
    </message>
</context>
<context>
    <name>wireOutline</name>
    <message>
        <source>Wires of odd width lie half a database unit beside their line.</source>
        <translation>幅が奇数の配線は、線からデータベース単位の半分だけずれます。</translation>
    </message>
    <message>
        <source>Wires at the end of the drawing area can&apos;t be saved as outlines.</source>
        <translation>描画領域の端にある配線は、輪郭として保存できません。</translation>
    </message>
</context>
<context>
    <name>workThread3d</name>
    <message>
        <source>3D View (inflated)</source>
        <translation>3D ビュー (拡大)</translation>
    </message>
    <message>
        <source>3D View</source>
        <translation>3D ビュー</translation>
    </message>
</context>
</TS>
