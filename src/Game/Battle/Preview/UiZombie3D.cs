using System.Numerics;
using SableFen.Art.Interface;
using SableFen.Engine;
using SableFen.Game.Core;
using SableFen.Game.Tutorial;
using SableFen.Game.Ui;
using static SableFen.Game.Ui.UiScreen;

namespace SableFen.Game.Battle.Preview;

/// <summary>The zombies of the coming battle, one at a time. Closing it lets the battle begin.</summary>
[Template("Prefab/UI/GuiOptimizeMemory/UiZombie3D")]
public sealed partial class UiZombie3D : GameScreen
{
    /// <summary>Seconds between the end of the text and the prompt.</summary>
    private const float PromptDelay = 0.5f;

    /// <summary>Degrees.</summary>
    private const float LooksDown = 7f;

    /// <summary>Units of dragging after which letting go is no click.</summary>
    private const float DragSlack = 9f;

    private readonly List<ZombiePreviewer> listView = [];
    private float timeWait,
        dragged;

    /// <summary>Cards that were shown, from the first on.</summary>
    private int seen;

    public override ScreenLayer Layer => ScreenLayer.Page;

    public int indexShow { get; private set; }

    private bool SawAll => seen == listView.Count;

    public ZombiePreviewer Shown => listView[indexShow];

    /// <summary>A click goes on: to the next card, or into the battle when every card was seen.</summary>
    public bool IsReady => timeWait <= 0f;

    /// <summary>With nobody to show it stays closed, and the battle begins.</summary>
    public void Show(IReadOnlyList<PreviewZBInfo> list)
    {
        if (list.Count == 0)
        {
            LoadingManager.instance.IsReadyPlay2();
            return;
        }

        ClearStage();
        foreach (PreviewZBInfo entry in list)
        {
            ZombiePreviewer previewer = Templates.Create(ZombiePreviewer.Path)!.Get<ZombiePreviewer>()!;
            previewer.Setup(entry, goShowZB.Floor);
            listView.Add(previewer);
        }

        Open();
        prologue.Text = LoadingTips.Prologue ?? "";
        ShowModel(0);
        VSystem.instance.autoPlay.CheckNewAction();
    }

    public void NextZB() => Leaf(1);

    public void BackZB() => Leaf(-1);

    protected override void Subscribe() => Listen(LoadingManager.instance, nameof(LoadingManager.LoadingSceneEnd), Close);

    protected override void Step()
    {
        if (!tweenTextMatrix.IsPlaying && !IsReady)
        {
            timeWait -= Clock.RealDelta;
            lbTouchToReady.Object.Active = IsReady;
        }
    }

    protected override void OnBack() => Confirm();

    protected override void Closed()
    {
        ClearStage();
        LoadingManager.instance.IsReadyPlay2();
    }

    private void ShowModel(int index)
    {
        Shown.HideModel();
        indexShow = index;
        seen = Math.Max(seen, index + 1);
        Shown.ShowModel();
        goShowZB.Frame(Shown.Pose.Frame, Shown.Pose.Middle, LooksDown);
        nameZB.Style = TypeScale.Headline;
        nameZB.Text = Shown.nameZB;
        if (!nameZB.Fits)
        {
            nameZB.Style = TypeScale.Heading;
        }

        count.Text = listView.Count > 1 ? $"{index + 1} / {listView.Count}" : "";
        tweenTextMatrix.Type(Shown.Description);
        timeWait = PromptDelay;
        lbTouchToReady.Object.Active = false;
        goBack.Object.Active = index > 0;
        goNext.Object.Active = index < listView.Count - 1;
        goOn.SetText(SawAll ? Say("OK") : Say("Next"));
    }

    private void Leaf(int by)
    {
        if (indexShow + by >= 0 && indexShow + by < listView.Count)
        {
            ShowModel(indexShow + by);
        }

        SlideIn(by);
    }

    private void OnDragged(Vector2 moved)
    {
        dragged += moved.Length();
        Shown.Rot(moved.X);
    }

    private void OnClicked()
    {
        if (dragged <= DragSlack)
        {
            Tap();
        }
    }

    /// <summary>Whoever only clicks on sees every card before the battle begins.</summary>
    private void Tap()
    {
        if (!IsReady)
        {
            tweenTextMatrix.CompleteEff();
        }
        else if (SawAll)
        {
            Confirm();
        }
        else
        {
            NextZB();
        }
    }

    private void Confirm()
    {
        if (VTutorialManager.isTutorialPlay)
        {
            VSystem.instance.AskSyncDataAtTutorial();
        }

        Close();
    }

    private void ClearStage()
    {
        listView.ForEach(previewer => previewer.OrNone()?.Object.DestroyNow());
        listView.Clear();
        indexShow = seen = 0;
    }
}
