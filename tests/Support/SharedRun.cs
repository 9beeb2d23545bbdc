using Xunit.Abstractions;

namespace SableFen.Support;

/// <summary>
/// Several processes may run one test project side by side. Before a test case each of them claims it, with an empty file whose
/// name begins with SABLE_FEN_SHARED_RUN: so every case runs once, and nobody idles while another has work left.
/// </summary>
internal static class SharedRun
{
    private static readonly string run = Environment.GetEnvironmentVariable("SABLE_FEN_SHARED_RUN") ?? "";

    /// <summary>False when another process has the test case. A process that runs alone gets all.</summary>
    public static bool Claim(ITestCase test)
    {
        if (run == "")
        {
            return true;
        }

        string claim = run + test.UniqueID;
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
