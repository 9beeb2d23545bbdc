namespace SableFen.Game.Config;

/// <summary>The effects that an ability shows, step by step.</summary>
[TableFile(HeaderLines = 2)]
public sealed class SkillSpAbEffConfig
{
    public byte Type;

    /// <summary>Put in front of each step's name as it stands, its closing "/" included.</summary>
    public string Folder = "";
    public string Step1 = "",
        Step2 = "",
        Step3 = "",
        Step4 = "",
        Step5 = "",
        Step6 = "";
}

public sealed class ConfigSkillSpAbEff() : GConfigDataTable<SkillSpAbEffConfig>("ConfigSkillSpAbEff")
{
    public SkillSpAbEffConfig? GetSkillSpAbEff(byte type) => FindRecordByIndex(nameof(SkillSpAbEffConfig.Type), type);

    /// <summary>Path of the effect of one step, 1 to 6, or empty text.</summary>
    public string GetSkillSpAbEff(int skillType, int step)
    {
        var row = GetSkillSpAbEff((byte)skillType);
        var name = step switch
        {
            1 => row?.Step1,
            2 => row?.Step2,
            3 => row?.Step3,
            4 => row?.Step4,
            5 => row?.Step5,
            6 => row?.Step6,
            _ => null,
        };
        return string.IsNullOrEmpty(name) ? "" : row!.Folder + name;
    }

    public List<SkillSpAbEffConfig> GetAllConfig() => records;

    protected override void OnDataLoaded() => RebuildIndexField<byte>(nameof(SkillSpAbEffConfig.Type));
}
