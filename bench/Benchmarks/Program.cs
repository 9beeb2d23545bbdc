using BenchmarkDotNet.Running;
using SableFen.Benchmarks;

if (args is ["--server"])
{
    await ServerLoad.Run();
    return;
}

if (args is ["--first-picture", var program])
{
    FirstPicture.Run(program);
    return;
}

BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
