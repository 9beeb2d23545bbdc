using BenchmarkDotNet.Running;
using SableFen.Benchmarks;

if (args is ["--server"])
{
    await ServerLoad.Run();
    return;
}

BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
