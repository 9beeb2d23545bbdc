/*
 * Picks a benchmark by the first argument and makes its outcome the exit code: 0 when it passed or
 * only reports, 1 when it failed or the arguments fit no case. The patterns cover the whole list,
 * so a further word after --server leads to the help text.
 */
using SableFen.Benchmarks;
using SableFen.Benchmarks.Mix;

switch (args)
{
    case ["--server"]:
        await ServerLoad.Run();
        return 0;
    case ["--seasons"]:
        await SeasonLoad.Run();
        return 0;
    case ["--first-battle", var program]:
        return FirstBattle.Run(program) ? 0 : 1;
    case ["--first-story", var art]:
        return FirstStory.Run(art) ? 0 : 1;
    case ["--frames", .. var places]:
        return BattleFrames.Run(places) ? 0 : 1;
    case ["--mix", .. var options]:
        return MixBench.Run(options) ? 0 : 1;
    // Without PART the text is empty and every path matches.
    case ["--sounds", var folder, .. var part]:
        Console.WriteLine($"{WavFile.WriteSounds(folder, string.Concat(part))} sounds written to {folder}");
        return 0;
    default:
        Console.WriteLine(
            """
            --frames [PLACE...]         time of a frame, place by place
            --first-battle PROGRAM      wait and memory on the first start of a published program
            --first-story ART.ZIP       memory on from there, through the first story
            --mix, --sounds FOLDER      what the player hears: --mix --help has the options
            --server, --seasons         requests that the server answers
            """
        );
        return 1;
}
