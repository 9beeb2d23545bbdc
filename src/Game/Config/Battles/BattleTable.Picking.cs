/*
 * Draws random battles for free map positions. The GetRandomID methods filter the rows by level
 * band, regular ones by difficulty too, and Pick takes one of those left and returns its id and
 * position. Callers pass the occupied positions, and the band limit maxDifficuleByLevel is
 * gathered while the table loads.
 */
using SableFen.Engine;

namespace SableFen.Game.Config;

public abstract partial class BattleTable
{
    /// <summary>Regular battles of a level band and difficulty whose map position is still free.</summary>
    public List<BattleConfig> GetListDifficultByLevel(int difficultByLevel, int difficultInfo, List<int> listCurPos)
    {
        // Levels past the highest band share it: if that is 12, level 30 draws from band 12. A
        // band without rows gives an empty list.
        var band = Math.Min(maxDifficuleByLevel, difficultByLevel);
        return records.FindAll(row =>
            row.difficultByLevel == band
            && row.difficultInfo == difficultInfo
            && row.biasReward == 1
            && !listCurPos.Contains(row.idPosition)
        );
    }

    /// <summary>Bonus battles of a level band, of any difficulty, whose map position is still free.</summary>
    public List<BattleConfig> GetListDifficultByLevelBonus(int difficultByLevel, int difficultInfo, List<int> listCurPos)
    {
        var band = Math.Min(maxDifficuleByLevel, difficultByLevel);
        return records.FindAll(row =>
            row.difficultByLevel == band && row.biasReward != 1 && !listCurPos.Contains(row.idPosition)
        );
    }

    public int GetRandomIDEasy(int level, out int idPos, List<int> listCurPos) => GetRandomID(level, 1, out idPos, listCurPos);

    public int GetRandomIDMedium(int level, out int idPos, List<int> listCurPos) => GetRandomID(level, 2, out idPos, listCurPos);

    public int GetRandomIDHard(int level, out int idPos, List<int> listCurPos) => GetRandomID(level, 3, out idPos, listCurPos);

    public int GetRandomID(int level, int difficult, out int idPos, List<int> listCurPos) =>
        Pick(GetListDifficultByLevel(level, difficult, listCurPos), level, difficult, out idPos);

    public int GetRandomIDBonus(int level, out int idPos, List<int> listCurPos) =>
        GetRandomIDBonus(level, 0, out idPos, listCurPos);

    /// <summary>
    /// The difficulty only reaches the error message; the bonus filter ignores it.
    /// </summary>
    public int GetRandomIDBonus(int level, int difficult, out int idPos, List<int> listCurPos) =>
        Pick(GetListDifficultByLevelBonus(level, difficult, listCurPos), level, difficult, out idPos);

    /// <summary>Any row by chance, templates included.</summary>
    public int GetRandBattle() => isEmpty ? 0 : records[Rng.Range(0, count)].battleInfoID;

    private int Pick(List<BattleConfig> choice, int level, int difficult, out int idPos)
    {
        // Id 0 means that nothing was found, and AddMissionToData ignores it. Position 0 alone
        // proves nothing, since a row's empty cell also reads as 0.
        if (choice.Count == 0)
        {
            Log.Error($"{name}: no battle for level {level} difficult {difficult}");
            idPos = 0;
            return 0;
        }

        // Uses the game's own random, unlike GetRandBattle, which draws from Rng.
        var battle = choice[ConfigManager.instance.game.random.Range(0, choice.Count)];
        idPos = battle.idPosition;
        return battle.battleInfoID;
    }
}
