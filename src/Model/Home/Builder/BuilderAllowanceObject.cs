using System.Numerics;
using Murvel.Model.Places;

namespace Murvel.Model.Home;

/// <summary>A square of cells in which the player may build.</summary>
public sealed class BuilderAllowanceObject
{
    /// <summary>Metres.</summary>
    private const float Height = 10;

    /// <param name="size">The side in metres.</param>
    public BuilderAllowanceObject(Vector3 center, float size, LocationDescription location)
    {
        Size = size;
        var half = new Vector3(Math.Abs(Size) / 2);
        Rect = BuilderGridRect.Between(location.GetBuilderGridPosition(center - half), location.GetBuilderGridPosition(center + half));
        Bounds = WorldBox.Between(Corner(0, 0), Corner(1, Height));

        Vector3 Corner(float fraction, float y) =>
            Rect.Position.WorldPosition(location.BuilderGridSpaceTransform, Rect.SizeX, Rect.SizeZ, fraction, fraction, y);
    }

    /// <summary>Its side in metres, before it is widened to whole cells.</summary>
    public float Size { get; }

    public BuilderGridRect Rect { get; }

    public WorldBox Bounds { get; }

    public bool IsInRect(BuilderGridPosition pos) => pos.IsInRect(Rect);
}
