using BenchmarkDotNet.Running;
using SableFen.Benchmarks;
using SableFen.Benchmarks.Mix;

if (args is ["--server"])
{
    await ServerLoad.Run();
    return;
}

if (args is ["--seasons"])
{
    await SeasonLoad.Run();
    return;
}

if (args is ["--first-picture", var program])
{
    FirstPicture.Run(program);
    return;
}

if (args is ["--first-battle", var published])
{
    Environment.ExitCode = FirstBattle.Run(published) ? 0 : 1;
    return;
}

if (args is ["--first-map"])
{
    Environment.ExitCode = FirstMap.Run() ? 0 : 1;
    return;
}

if (args is ["--first-mission", .. var menus])
{
    Environment.ExitCode = FirstMission.Run(menus is [var text] && int.TryParse(text, out int seconds) ? seconds : 20) ? 0 : 1;
    return;
}

if (args is ["--first-story", var firstArt])
{
    Environment.ExitCode = FirstStory.Run(firstArt) ? 0 : 1;
    return;
}

if (args is ["--frames", .. var places])
{
    Environment.ExitCode = BattleFrames.Run(places) ? 0 : 1;
    return;
}

if (args is ["--first-times"])
{
    FirstTimes.Run();
    return;
}

if (args is ["--late", .. var battles])
{
    LateArt.Run(battles);
    return;
}

if (args is ["--long-run", .. var missions])
{
    Environment.ExitCode = LongRun.Run(missions) ? 0 : 1;
    return;
}

if (args is ["--mix", .. var mixOptions])
{
    Environment.ExitCode = MixBench.Run(mixOptions) ? 0 : 1;
    return;
}

if (args is ["--sounds", var soundFolder, .. var soundPart])
{
    Console.WriteLine($"{WavFile.WriteSounds(soundFolder, string.Concat(soundPart))} sounds written to {soundFolder}");
    return;
}

if (args is ["--rooms", var roomFolder, .. var roomSound])
{
    string shot = roomSound is [var named] ? named : "Sound/GunSounds/Guns_M1911_Shoot_0001";
    Console.WriteLine($"{RoomShots.Write(roomFolder, shot)} rooms written to {roomFolder}");
    return;
}

BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
