using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Helpers;

/// <summary>Sets pieces of a wall in a row between two points.</summary>
public sealed class WallDrawer : SceneHelper
{
    /// <summary>Addresses of the templates that take turns.</summary>
    public List<string> Walls { get; set; } = [];

    public Transform? Point1 { get; set; }

    public Transform? Point2 { get; set; }

    /// <summary>Metres from one piece to the next.</summary>
    public float WallsOffset { get; set; } = 1;

    /// <exception cref="FormatException">An end, or a template, is missing.</exception>
    [EditorCommand]
    public void Draw()
    {
        if (Point1 is null || Point2 is null || Walls.Count == 0)
            throw new FormatException("a wall needs two ends and a piece");

        Clear();
        var way = Point2.Position - Point1.Position;
        for (var i = 0; i * WallsOffset <= way.Length(); i++)
        {
            var address = Walls[i % Walls.Count];
            var piece = (Stage.Assets.Load<SceneObject>(address) ?? throw new FormatException($"no template '{address}'")).Copy(Owner);
            piece.Transform.SetWorld(Point1.Position + Vector3.Normalize(way) * (i * WallsOffset), Angles.LookRotation(way, Vector3.UnitY));
        }
    }

    [EditorCommand]
    public void Clear() => Owner.Children.ToList().ForEach(static piece => piece.DestroyNow());
}
