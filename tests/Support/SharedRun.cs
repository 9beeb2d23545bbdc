using Xunit.Abstractions;

namespace SableFen.Support;

/// <summary>
/// Several processes may run one test project side by side. SABLE_FEN_SHARED_RUN names an empty folder for them, in which each
/// claims a test case before it runs it: so every case runs once, and nobody idles while another has work left.
/// </summary>
internal static class SharedRun
{
    private static readonly string folder = Environment.GetEnvironmentVariable("SABLE_FEN_SHARED_RUN") ?? "";

    /// <summary>False when another process has the test case. A process that runs alone gets all.</summary>
    public static bool Claim(ITestCase test)
    {
        if (folder == "")
        {
            return true;
        }

        string claim = Path.Combine(folder, test.UniqueID);
        try
        {
            using FileStream made = new(claim, FileMode.CreateNew);
            return true;
        }
        catch (IOException) when (File.Exists(claim))
        {
            return false;
        }
    }
}
