using System.Runtime.InteropServices;
using SableFen.Engine;
using SableFen.Game.Config;
using SableFen.Game.Services;

namespace SableFen.Game.Core;

/// <summary>
/// Finds out whether the program was started without the files that come with it, as out of an opened archive, or on a system too old
/// for them. The texts that say so stand here, since the tables of texts are among those files.
/// </summary>
public static class MissingFiles
{
    private static readonly string[] libraries =
    [
        .. new[] { "raylib", "libSkiaSharp", "libHarfBuzzSharp", "e_sqlite3" }.Select(FileOf),
    ];

    private static readonly Dictionary<Country_Use_Lang, string> advice = new()
    {
        [Country_Use_Lang.US] =
            "Sable Fen needs the files that came with it. Unpack the whole archive into a folder, and start the game there.",
        [Country_Use_Lang.DE] =
            "Sable Fen braucht die Dateien, die mit dem Spiel kamen. Entpacke das ganze Archiv in einen Ordner und starte das Spiel dort.",
        [Country_Use_Lang.RU] =
            "Sable Fen не запустится без файлов, которые шли вместе с игрой. Распакуйте весь архив в папку и запустите игру оттуда.",
        [Country_Use_Lang.FR] =
            "Sable Fen a besoin des fichiers fournis avec le jeu. Décompressez toute l’archive dans un dossier et lancez le jeu depuis ce dossier.",
        [Country_Use_Lang.IT] =
            "Sable Fen ha bisogno dei file forniti con il gioco. Estrai l’intero archivio in una cartella e avvia il gioco da lì.",
        [Country_Use_Lang.JP] =
            "Sable Fenの起動には、付属のファイルが必要です。アーカイブ全体をフォルダーに展開し、そこからゲームを起動してください。",
        [Country_Use_Lang.CNT] = "Sable Fen 需要隨附的檔案才能啟動。請將整個壓縮檔解壓縮到資料夾，再從那裡啟動遊戲。",
        [Country_Use_Lang.CNS] = "Sable Fen 需要随附的文件才能启动。请将整个压缩包解压到文件夹，再从那里启动游戏。",
        [Country_Use_Lang.ES] =
            "Sable Fen necesita los archivos que venían con el juego. Descomprime todo el paquete en una carpeta e inicia el juego desde ella.",
        [Country_Use_Lang.TH] = "Sable Fen ต้องใช้ไฟล์ที่มาพร้อมกับเกม แตกไฟล์บีบอัดทั้งหมดลงในโฟลเดอร์ แล้วเปิดเกมจากที่นั่น",
        [Country_Use_Lang.KR] =
            "Sable Fen을 실행하려면 함께 제공된 파일이 필요합니다. 압축 파일 전체를 폴더에 풀고 그곳에서 게임을 실행하세요.",
        [Country_Use_Lang.VN] =
            "Sable Fen cần các tệp đi kèm trò chơi. Hãy giải nén toàn bộ vào một thư mục rồi chạy trò chơi từ đó.",
        [Country_Use_Lang.BRA_POR] =
            "Sable Fen precisa dos arquivos que vieram com o jogo. Extraia o pacote inteiro para uma pasta e inicie o jogo por ela.",
        [Country_Use_Lang.TUR] =
            "Sable Fen, oyunla birlikte gelen dosyalara ihtiyaç duyar. Arşivin tamamını bir klasöre çıkar ve oyunu oradan başlat.",
        [Country_Use_Lang.ID] =
            "Sable Fen memerlukan file yang disertakan dengan game. Ekstrak seluruh arsip ke sebuah folder, lalu jalankan game dari sana.",
    };

    /// <summary>Why the game cannot start; null when it can.</summary>
    /// <param name="folder">Where the program's files belong.</param>
    /// <param name="language">That of the player's system. What the system says of a library is left as it is.</param>
    public static string? Explain(string folder, Country_Use_Lang language)
    {
        if (Array.Find(["content", .. libraries], name => !Path.Exists(Path.Combine(folder, name))) is { } missing)
        {
            return $"{advice[language]}\n\n{missing}";
        }

        try
        {
            Array.ForEach(libraries, name => NativeLibrary.Load(Path.Combine(folder, name)));
            return null;
        }
        catch (Exception refusal) when (refusal is DllNotFoundException or BadImageFormatException)
        {
            return refusal.Message.Trim().Split('\n')[^1]; // Before it, .NET tells developers how to find out.
        }
    }

    private static string FileOf(string library) =>
        OperatingSystem.IsWindows()
            ? $"{library}.dll"
            : $"{(library.StartsWith("lib") ? "" : "lib")}{library}{(OperatingSystem.IsMacOS() ? ".dylib" : ".so")}";
}
