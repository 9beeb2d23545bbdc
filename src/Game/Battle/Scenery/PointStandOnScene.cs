using System.Numerics;
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Battle.Scenery;

/// <summary>The cells of a place on which the player may stand, row by row. It sits on the object "PositionCharaterStand".</summary>
public sealed class PointStandOnScene : Component
{
    public const string ObjectName = "PositionCharaterStand";

    public SceneObject[,] gridPointStand = new SceneObject[0, 0];

    /// <summary>The cells' points, row by row.</summary>
    public SceneObject[] arrPointStand = [];

    public int maxLine = 3,
        maxColum = 3;

    /// <summary>The cell where the player begins.</summary>
    public int defaultLine = 1,
        defaultColum = 1;

    /// <summary>The middle of a cell; past the last row or column the last one counts.</summary>
    public Vector3 GetPosStandByIndex(int line, int colum) =>
        gridPointStand[Math.Min(line, maxLine - 1), Math.Min(colum, maxColum - 1)].Position;

    /// <summary>The player's cell is the first one again.</summary>
    public void Replay() => PutPlayerOnFirstCell();

    protected override void Created()
    {
        gridPointStand = new SceneObject[maxLine, maxColum];
        for (int line = 0; line < maxLine; line++)
        {
            for (int column = 0; column < maxColum; column++)
            {
                gridPointStand[line, column] = arrPointStand[line * maxColum + column];
            }
        }
    }

    /// <summary>The player comes after the place, so not before now.</summary>
    protected override void Started() => PutPlayerOnFirstCell();

    private void PutPlayerOnFirstCell() => VSystem.instance?.player?.SetDefaultStandPos(defaultLine, defaultColum);
}
