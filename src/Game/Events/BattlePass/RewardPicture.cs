using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Arsenal;
using SableFen.Game.Arsenal.Gloves;
using SableFen.Game.Arsenal.Loadout;
using SableFen.Game.Arsenal.Skins;
using SableFen.Game.Config;
using SableFen.Game.Core;
using SableFen.Game.Events.Crossbow;
using SableFen.Game.PlayerData;
using SableFen.Game.Ui;
using static SableFen.Game.Config.LazyEventRewardEnum;

namespace SableFen.Game.Events.BattlePass;

/// <summary>What a reward looks like: its picture, and below it the amount or the name.</summary>
public sealed class RewardPicture : Component
{
    private const float GunShape = 146f / 52f,
        LargestGlove = 350f;

    /// <summary>Heights in letters: of an amount, and of a name that takes two lines.</summary>
    private const float OneLine = 1.5f,
        TwoLines = 2.4f;

    private Sprite effect = null!,
        rewardIcon = null!,
        gunPic = null!,
        glovePic = null!,
        goWaiting = null!;
    private ChestPicture chest = null!;
    private Widget picture = null!;
    private Label rewardNum = null!;

    public EventReward Reward { get; private set; } = null!;

    /// <summary>Skins and gloves can be looked at more closely.</summary>
    public bool HasDetail => Reward.type is FARM_SKIN or PAY_SKIN or GLOVE;

    public static RewardPicture Add(SceneObject parent, string name, Area place, TextStyle style) =>
        parent.AddGroup(name, place).Object.Add<RewardPicture>(made => made.Build(style));

    /// <param name="isOpen">It can still be claimed: a player who has it already reads that here.</param>
    public void Show(EventReward reward, bool isOpen = false)
    {
        Reward = reward;
        gunPic.SpriteName = rewardIcon.SpriteName = "";
        glovePic.Object.Active = chest.Object.Active = goWaiting.Object.Active = false;
        Write(reward.type == CASH ? VUtil.FormatNumberWithUnit(reward.number) : VUtil.GetStringFormatNum(reward.number));
        SetActiveEffect(true);
        switch (reward.type)
        {
            case FARM_SKIN or PAY_SKIN or GUN_PIECE when GunOf(reward) is { } gun:
                ShowGun(gun, reward);
                break;
            case GLOVE when ConfigManager.instance.configHandSkin.GetIDSkinRecords(reward.itemId) is { } glove:
                float fit = MathF.Min(Object.Room().Width, Object.Room().Height) / LargestGlove;
                VUtil.LoadHandSkinSprite(glovePic, glove.handID, fit, goWaiting.Object);
                Write(VUtil.GetString(glove.nameID));
                break;
            case BATTLE_PASS_BOX_I
            or BATTLE_PASS_BOX_II when ConfigManager.instance.configGLootBox.GetLootBox(reward.itemId) is { } box:
                chest.Object.Active = true;
                chest.Show(box);
                break;
            default:
                ShowGoods(reward);
                break;
        }

        if (isOpen && reward.IsOwned)
        {
            Write(UiScreen.Say("Owned"));
        }
    }

    /// <summary>Rays behind what is rare.</summary>
    public void SetActiveEffect(bool istrue) => effect.Object.Active = istrue && HasDetail;

    public void OnItemClick()
    {
        if (Reward.type == GLOVE)
        {
            GuiManager.instance.Get<GuiHandSkinInfo>().Show(Reward.itemId);
        }
        else if (HasDetail && GunOf(Reward) is { } gun)
        {
            GuiManager.instance.Get<ItemSkinDetail>().SetData(gun, viewOnly: true);
        }
    }

    protected override void Step()
    {
        if (effect.Object.Active)
        {
            effect.Object.LocalRotation = Angles.ToRotation(0f, 0f, (float)(Clock.RealTime * 9.0 % 360.0));
        }
    }

    private static ItemConfig? GunOf(EventReward reward) => ConfigManager.instance.configItem.GetConfigByID(reward.itemId);

    private void ShowGun(ItemConfig gun, EventReward reward)
    {
        // Not every skin has a picture of its own.
        string skin = $"{gun.picName}_{reward.itemValue}";
        gunPic.SpriteName = Atlases.Has(GunSprites.LooksAtlas, skin) ? skin : gun.picName;
        gunPic.Atlas = GunSprites.LooksAtlas;
        if (reward.type != GUN_PIECE)
        {
            Write(VUtil.GetGunName(gun.idItem, reward.itemValue));
        }
    }

    private void ShowGoods(EventReward reward)
    {
        if (reward.type == TOKEN)
        {
            VUtil.SetIconForBattlePass(rewardIcon);
            return;
        }

        if (reward.type == GUN_PIECE)
        {
            rewardIcon.ShowMiniEvent("CrossbowPiece");
            return;
        }

        string icon = reward.type switch
        {
            NORELOAD or NORELOAD_CONSUMABLE => "noReload",
            INFINITYBULLET or INFINITYBULLET_CONSUMABLE => "infiniteBullets",
            DOUBLECASH or DOUBLECASH_CONSUMABLE => "doubleCash",
            UNBREAKABLE or UNBREAKABLE_CONSUMABLE => "unbreakable",
            _ => LazyEventController.GetSpriteNameByRewardId((int)reward.type),
        };
        rewardIcon.Show(Sprite.InterfaceAtlas, icon == "" ? "" : Icons.SpriteName(icon));
        if (reward.type is >= NORELOAD and <= UNBREAKABLE)
        {
            Write(reward.GetNameReward());
        }
        else if (NameOf(reward.type) is { } name)
        {
            Write($"{name} ×{rewardNum.Text}");
        }
    }

    /// <summary>A long name breaks instead of getting small, and the picture makes room for it.</summary>
    private void Write(string text)
    {
        float letters = rewardNum.Style.Size;
        Area room = Object.Room().Inset(Metrics.Hair, 0f);
        rewardNum.Text = text;
        rewardNum.Rect = room.BottomPart(letters * TwoLines);
        bool isBroken = rewardNum.TextHeight > letters * OneLine;
        rewardNum.Rect = room.BottomPart(letters * (isBroken ? TwoLines : OneLine));
        float less = isBroken ? letters * (TwoLines - OneLine) : 0f;
        picture.Rect = Object.Room().WithoutBottom(letters * OneLine).Move(0f, less / 2f);
        picture.Object.LocalScale = new Vector3(1f - less / picture.Height);
    }

    /// <summary>Of goods that their picture alone does not explain.</summary>
    private static string? NameOf(LazyEventRewardEnum type) =>
        type switch
        {
            BOOST_50DAMAGE => BoostLook.InShort(BoostItems.IncreaseDamage50),
            BOOST_30FIRERATE => BoostLook.InShort(BoostItems.IncreaseFireSpeed30),
            BOOST_X2CRITICAL => BoostLook.InShort(BoostItems.DoubleFatalRate),
            MEDAL => UiScreen.Say("Medals"),
            _ => null,
        };

    private void Build(TextStyle style)
    {
        picture = Object.AddGroup("Picture", Object.Room().WithoutBottom(style.Size * OneLine));
        SceneObject drawn = picture.Object;
        Area room = drawn.Room();
        float icon = MathF.Min(room.Width, room.Height) * 0.8f;
        Vector2 gun = new(MathF.Min(room.Width, room.Height * GunShape), MathF.Min(room.Width / GunShape, room.Height));
        effect = drawn.AddLight("Effect", "rays", room.Centre(room.Height * 1.3f, room.Height * 1.3f), Palette.Signal, 0.3f);
        rewardIcon = drawn.AddSprite("Icon", "", room.Centre(icon, icon));
        gunPic = drawn.AddSprite("Gun", "", room.Centre(gun.X, gun.Y), GunSprites.LooksAtlas);
        glovePic = drawn.AddSprite("Glove", "", room.Centre(icon, icon));
        chest = ChestPicture.Add(drawn, room.Centre(room.Width * 0.84f, room.Height * 0.84f));
        goWaiting = drawn.AddSymbol("Waiting", "download", room.Centre(26f, 26f), Palette.Ash);
        rewardNum = Object.AddLabel("Number", "", style, Object.Room().BottomPart(style.Size * OneLine), align: TextAlign.Centre);
        rewardNum.MaxLines = 2;
    }
}
