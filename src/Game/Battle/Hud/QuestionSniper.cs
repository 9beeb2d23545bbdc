/*
 * Builds a survey row from a label and five touchable stars, and keeps the mark that was chosen.
 * Add lays the row out and hides the filled stars; a touch on a cell passes its number to
 * OnBtnUncheckClick. That sets score and lights the filled stars up to it.
 */
using SableFen.Art.Interface;
using SableFen.Engine;

namespace SableFen.Game.Battle.Hud;

/// <summary>One question of the sniper survey, answered with one to five stars.</summary>
public sealed class QuestionSniper : Component
{
    private const int Marks = 5;

    public Label txtQuest = null!;
    /// <summary>
    /// The filled stars, lowest mark first. OnBtnUncheckClick relies on that order.
    /// </summary>
    public Sprite[] btnUncheck = [];

    /// <summary>0 while nothing is chosen.</summary>
    public int score { get; private set; }

    public static QuestionSniper Add(SceneObject parent, string name, Area place)
    {
        SceneObject row = parent.AddGroup(name, place).Object;
        // At a height of 40 the five cells take 200 units, and each star is 34 wide.
        float size = MathF.Min(place.Height, 40f);
        return row.Add<QuestionSniper>(made =>
        {
            made.txtQuest = row.AddLabel("Question", "", TypeScale.Body, row.Room().WithoutRight((size * Marks) + Metrics.Small));
            made.btnUncheck =
            [
                .. row.Room()
                    .RightPart(size * Marks)
                    .Columns(Marks, 0f)
                    .Select((cell, i) => made.AddMark(row, $"{i + 1}", cell, size - 6f)),
            ];
            made.EnableBtn(false);
        });
    }

    public void EnableBtn(bool isEnable) => Array.ForEach(btnUncheck, mark => mark.Object.Active = isEnable);

    /// <param name="value">"1" to "5"; anything else clears the row.</param>
    public void OnBtnUncheckClick(string value)
    {
        // Only a string of one character can match: "3" gives 3, while "", "0" and "10" give 0.
        score = value is [>= '1' and <= '5' and var digit] ? digit - '0' : 0;
        for (int i = 0; i < btnUncheck.Length; i++)
        {
            btnUncheck[i].Object.Active = i < score;
        }
    }

    private Sprite AddMark(SceneObject row, string rating, Area cell, float size)
    {
        SceneObject button = row.AddGroup($"BTN{rating}", cell).Object;
        button.Add<TouchArea>().Clicked += () => OnBtnUncheckClick(rating);
        // This dim star stays active, so a mark that is not reached still shows an empty star.
        button.AddIcon("Empty", "star", button.Room().Centre(size, size)).Color = new Color(0.35f, 0.38f, 0.36f);
        return button.AddIcon("Star", "star", button.Room().Centre(size, size));
    }
}
