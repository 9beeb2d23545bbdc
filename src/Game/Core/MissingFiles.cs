using System.Runtime.InteropServices;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>
/// Finds out whether the program was started without the files that come with it, as out of an opened archive. The texts that say so
/// stand here, since the tables of texts are among those files.
/// </summary>
public static class MissingFiles
{
    private static readonly string[] libraries = ["raylib", "libSkiaSharp", "libHarfBuzzSharp", "e_sqlite3"];

    private static readonly Dictionary<Country_Use_Lang, (string Advice, string Missing)> texts = new()
    {
        [Country_Use_Lang.US] = (
            "Sable Fen needs the files that came with it. Unpack the whole archive into a folder, and start the game there.",
            "Missing or damaged: {0}"
        ),
        [Country_Use_Lang.DE] = (
            "Sable Fen braucht die Dateien, die mit dem Spiel kamen. Entpacke das ganze Archiv in einen Ordner und starte das Spiel dort.",
            "Fehlt oder ist beschädigt: {0}"
        ),
        [Country_Use_Lang.RU] = (
            "Sable Fen не запустится без файлов, которые шли вместе с игрой. Распакуйте весь архив в папку и запустите игру оттуда.",
            "Отсутствует или повреждено: {0}"
        ),
        [Country_Use_Lang.FR] = (
            "Sable Fen a besoin des fichiers fournis avec le jeu. Décompressez toute l’archive dans un dossier et lancez le jeu depuis ce dossier.",
            "Manquant ou endommagé\u00a0: {0}"
        ),
        [Country_Use_Lang.IT] = (
            "Sable Fen ha bisogno dei file forniti con il gioco. Estrai l’intero archivio in una cartella e avvia il gioco da lì.",
            "Mancante o danneggiato: {0}"
        ),
        [Country_Use_Lang.JP] = (
            "Sable Fenの起動には、付属のファイルが必要です。アーカイブ全体をフォルダーに展開し、そこからゲームを起動してください。",
            "見つからないか、壊れています：{0}"
        ),
        [Country_Use_Lang.CNT] = (
            "Sable Fen 需要隨附的檔案才能啟動。請將整個壓縮檔解壓縮到資料夾，再從那裡啟動遊戲。",
            "遺失或損毀：{0}"
        ),
        [Country_Use_Lang.CNS] = (
            "Sable Fen 需要随附的文件才能启动。请将整个压缩包解压到文件夹，再从那里启动游戏。",
            "缺失或损坏：{0}"
        ),
        [Country_Use_Lang.ES] = (
            "Sable Fen necesita los archivos que venían con el juego. Descomprime todo el paquete en una carpeta e inicia el juego desde ella.",
            "Falta o está dañado: {0}"
        ),
        [Country_Use_Lang.TH] = (
            "Sable Fen ต้องใช้ไฟล์ที่มาพร้อมกับเกม แตกไฟล์บีบอัดทั้งหมดลงในโฟลเดอร์ แล้วเปิดเกมจากที่นั่น",
            "หายไปหรือเสียหาย: {0}"
        ),
        [Country_Use_Lang.KR] = (
            "Sable Fen을 실행하려면 함께 제공된 파일이 필요합니다. 압축 파일 전체를 폴더에 풀고 그곳에서 게임을 실행하세요.",
            "없거나 손상됨: {0}"
        ),
        [Country_Use_Lang.VN] = (
            "Sable Fen cần các tệp đi kèm trò chơi. Hãy giải nén toàn bộ vào một thư mục rồi chạy trò chơi từ đó.",
            "Thiếu hoặc bị hỏng: {0}"
        ),
        [Country_Use_Lang.BRA_POR] = (
            "Sable Fen precisa dos arquivos que vieram com o jogo. Extraia o pacote inteiro para uma pasta e inicie o jogo por ela.",
            "Ausente ou danificado: {0}"
        ),
        [Country_Use_Lang.TUR] = (
            "Sable Fen, oyunla birlikte gelen dosyalara ihtiyaç duyar. Arşivin tamamını bir klasöre çıkar ve oyunu oradan başlat.",
            "Eksik ya da bozuk: {0}"
        ),
        [Country_Use_Lang.ID] = (
            "Sable Fen memerlukan file yang disertakan dengan game. Ekstrak seluruh arsip ke sebuah folder, lalu jalankan game dari sana.",
            "Hilang atau rusak: {0}"
        ),
    };

    /// <summary>The name of the first file or folder that is not there or cannot be read; null when the game can start.</summary>
    /// <param name="contentFolder">Where the tables lie.</param>
    /// <param name="program">Whose libraries are asked for.</param>
    public static string? First(string contentFolder, System.Reflection.Assembly program) =>
        !Directory.Exists(contentFolder) ? Path.GetFileName(contentFolder)
        : Array.Find(libraries, name => !NativeLibrary.TryLoad(name, program, null, out _)) is { } library ? FileOf(library)
        : null;

    /// <summary>What to do about it, in the language of the player's system.</summary>
    public static string Explain(string missing) => Explain(missing, LocaleCountry.LanguageOfUser);

    public static string Explain(string missing, Country_Use_Lang language)
    {
        (string advice, string missingIs) = texts[language];
        return $"{advice}\n\n{string.Format(missingIs, missing)}";
    }

    private static string FileOf(string library) =>
        OperatingSystem.IsWindows()
            ? $"{library}.dll"
            : $"{(library.StartsWith("lib") ? "" : "lib")}{library}{(OperatingSystem.IsMacOS() ? ".dylib" : ".so")}";
}
