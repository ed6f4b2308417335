using System.Numerics;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>
/// How the fog lifts from the navigation map: in circles around the places that were reached, and inside a location cell by cell,
/// on a rectangle of hexagons that is centred on its origin.
/// </summary>
public sealed class NavigationMapFogOfWarDescription
{
    /// <summary>The hexagons stand in columns.</summary>
    private const int Axis = 1;

    public NavigationMapFogOfWarDescription(RawNode node)
    {
        Enabled = node.GetBool("enabled");
        UseDefaultReveal = node.GetBool("use_default_reveal");
        UseDefaultRevealIfNoSpecific = node.GetBool("use_default_reveal_if_no_specific");
        DefaultRevealRadius = node.GetFloat("default_reveal_radius");
        DefaultRevealRadiusFade = node.GetFloat("default_reveal_radius_fade");
        UseLocationReveal = node.GetBool("use_location_reveal");
        if (!UseLocationReveal)
            return;

        LocationRevealHexRange = node.GetFloat("location_reveal_hex_range");
        LocationRevealWidth = node.GetInt("location_reveal_width");
        LocationRevealHeight = node.GetInt("location_reveal_height");
        LocationRevealVisibleCells = node.GetInt("location_reveal_visible_cells");
        LocationRevealRadius = node.GetFloat("location_reveal_radius");
        LocationRevealRadiusFade = node.GetFloat("location_reveal_radius_fade");
        var farCorner = new AxialTransformXZ(Vector3.Zero, LocationRevealHexRange, Axis)
            .AxialToSpace(ConvertDataLayoutToAxial(LocationRevealWidth - 1, LocationRevealHeight - 1));
        Axial = new AxialTransformXZ(farCorner / -2, LocationRevealHexRange, Axis);
    }

    public bool Enabled { get; }

    public bool UseDefaultReveal { get; }

    /// <summary>Only for places that have no circles of their own.</summary>
    public bool UseDefaultRevealIfNoSpecific { get; }

    public float DefaultRevealRadius { get; }

    public float DefaultRevealRadiusFade { get; }

    /// <summary>Without this there are no cells, and the conversions mean nothing.</summary>
    public bool UseLocationReveal { get; }

    /// <summary>Metres between the centres of two cells.</summary>
    public float LocationRevealHexRange { get; }

    public int LocationRevealWidth { get; }

    public int LocationRevealHeight { get; }

    /// <summary>How many cells far the player sees.</summary>
    public int LocationRevealVisibleCells { get; }

    /// <summary>Of the circle that the map draws for a revealed cell.</summary>
    public float LocationRevealRadius { get; }

    public float LocationRevealRadiusFade { get; }

    public AxialTransformXZ Axial { get; }

    public static AxialCoord ConvertDataLayoutToAxial(int x, int y)
    {
        var (q, r) = AxialTransform.DataLayoutToAxial(Axis, x, y);
        return new AxialCoord(q, r);
    }

    public bool IsAxialInBitmap(int q, int r, out int bitIndex)
    {
        var (x, y) = AxialTransform.AxialToDataLayout(Axis, q, r);
        bitIndex = x + y * LocationRevealWidth;
        return x >= 0 && x < LocationRevealWidth && y >= 0 && y < LocationRevealHeight;
    }

    public Vector3 ConvertAxialToLocationPosition(AxialCoord cell) => Axial.AxialToSpace(cell);

    public AxialCoord ConvertLocationPositionToAxial(Vector3 position) => Axial.SpaceToAxial(position);
}
