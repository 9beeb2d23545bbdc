/*
 * Holds the messages for a window that cannot open, one pair for each listed language. They stand
 * in the code itself, so that they can be shown before any table of texts is loaded. OfUser takes
 * the language from LocaleCountry and passes it to In, which looks up the pair. The dictionary is
 * filled once, when the class is first used, and nothing here changes it afterwards.
 */
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>Why no window opens. The tables of texts are read only once there is one.</summary>
public static class WindowTexts
{
    /// <summary>
    /// The order within a pair matters, as both are plain strings and the compiler would not notice
    /// a swap: first the message for a missing desktop, then the one for missing OpenGL 3.3. In the
    /// second, a line break parts the reason from the advice. The French texts have a no-break
    /// space before the colon, so that it cannot slip to the next line. A language entered twice
    /// would silently keep only its later pair.
    /// </summary>
    private static readonly Dictionary<Country_Use_Lang, WindowRefusals> texts = new()
    {
        [Country_Use_Lang.US] = new(
            "Sable Fen cannot open its window: there is no desktop here.",
            "Sable Fen cannot open its window: it needs OpenGL 3.3.\nInstall the current driver of your graphics card."
        ),
        [Country_Use_Lang.DE] = new(
            "Sable Fen kann sein Fenster nicht öffnen: Hier gibt es keine grafische Oberfläche.",
            "Sable Fen kann sein Fenster nicht öffnen: Es braucht OpenGL 3.3.\nInstalliere den aktuellen Treiber deiner Grafikkarte."
        ),
        [Country_Use_Lang.RU] = new(
            "Sable Fen не может открыть окно: здесь нет рабочего стола.",
            "Sable Fen не может открыть окно: нужен OpenGL 3.3.\nУстановите свежий драйвер видеокарты."
        ),
        [Country_Use_Lang.FR] = new(
            "Sable Fen ne peut pas ouvrir sa fenêtre\u00a0: il n’y a pas de bureau graphique ici.",
            "Sable Fen ne peut pas ouvrir sa fenêtre\u00a0: il lui faut OpenGL 3.3.\nInstallez le pilote à jour de votre carte graphique."
        ),
        [Country_Use_Lang.IT] = new(
            "Sable Fen non può aprire la finestra: qui non c’è un desktop.",
            "Sable Fen non può aprire la finestra: serve OpenGL 3.3.\nInstalla il driver aggiornato della scheda grafica."
        ),
        [Country_Use_Lang.JP] = new(
            "Sable Fenのウィンドウを開けません。デスクトップ環境がありません。",
            "Sable Fenのウィンドウを開けません。OpenGL 3.3が必要です。\nグラフィックカードの最新ドライバーをインストールしてください。"
        ),
        [Country_Use_Lang.CNT] = new(
            "Sable Fen 無法開啟視窗：這裡沒有桌面環境。",
            "Sable Fen 無法開啟視窗：需要 OpenGL 3.3。\n請安裝顯示卡的最新驅動程式。"
        ),
        [Country_Use_Lang.CNS] = new(
            "Sable Fen 无法打开窗口：这里没有桌面环境。",
            "Sable Fen 无法打开窗口：需要 OpenGL 3.3。\n请安装显卡的最新驱动程序。"
        ),
        [Country_Use_Lang.ES] = new(
            "Sable Fen no puede abrir su ventana: aquí no hay escritorio.",
            "Sable Fen no puede abrir su ventana: necesita OpenGL 3.3.\nInstala el controlador actual de tu tarjeta gráfica."
        ),
        [Country_Use_Lang.TH] = new(
            "Sable Fen เปิดหน้าต่างไม่ได้ เพราะที่นี่ไม่มีเดสก์ท็อป",
            "Sable Fen เปิดหน้าต่างไม่ได้ เพราะต้องใช้ OpenGL 3.3\nโปรดติดตั้งไดรเวอร์การ์ดจอรุ่นล่าสุด"
        ),
        [Country_Use_Lang.KR] = new(
            "Sable Fen의 창을 열 수 없습니다. 데스크톱 환경이 없습니다.",
            "Sable Fen의 창을 열 수 없습니다. OpenGL 3.3이 필요합니다.\n그래픽 카드의 최신 드라이버를 설치하세요."
        ),
        [Country_Use_Lang.VN] = new(
            "Sable Fen không thể mở cửa sổ: ở đây không có màn hình nền.",
            "Sable Fen không thể mở cửa sổ: trò chơi cần OpenGL 3.3.\nHãy cài trình điều khiển mới nhất của card đồ họa."
        ),
        [Country_Use_Lang.BRA_POR] = new(
            "Sable Fen não consegue abrir a janela: não há área de trabalho aqui.",
            "Sable Fen não consegue abrir a janela: o jogo precisa do OpenGL 3.3.\nInstale o driver atual da sua placa de vídeo."
        ),
        [Country_Use_Lang.TUR] = new(
            "Sable Fen penceresini açamıyor: Burada masaüstü yok.",
            "Sable Fen penceresini açamıyor: OpenGL 3.3 gerekiyor.\nEkran kartının güncel sürücüsünü kur."
        ),
        [Country_Use_Lang.ID] = new(
            "Sable Fen tidak dapat membuka jendelanya: tidak ada desktop di sini.",
            "Sable Fen tidak dapat membuka jendelanya: game ini memerlukan OpenGL 3.3.\nPasang driver terbaru untuk kartu grafismu."
        ),
    };

    /// <summary>
    /// Asks for the language anew at each call, and needs an entry for whatever LanguageOfUser
    /// returns.
    /// </summary>
    public static WindowRefusals OfUser => In(LocaleCountry.LanguageOfUser);

    /// <summary>
    /// There is no fallback to English: a language without an entry throws a KeyNotFoundException.
    /// A value added to Country_Use_Lang therefore needs its pair above before it may be passed in
    /// here.
    /// </summary>
    public static WindowRefusals In(Country_Use_Lang language) => texts[language];
}
