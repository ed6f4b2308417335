/*
 * Loads, saves and draws a node that can have tiles, components and child nodes. Load and Save
 * both go through the base class first, then tiles, components and children. DrawGizmos outlines
 * the node as the shared gizmo settings allow, and DrawSelectedSelf adds the cells of its tile
 * pattern.
 */
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Mathematics;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>A node with a footprint, components and children of its own.</summary>
[TypeKey<BaseGenNodeDescrView>("", "normal")]
public sealed partial class GenNodeDescrView : BaseGenNodeDescrView
{
    /// <summary>In metres; a sphere's diameter is its x.</summary>
    [DescrKey("size", IsDefaultKept = true)]
    public Vector3 Size { get; set; } = Vector3.One;

    [DescrKey("is_sphere")]
    public bool IsSphere { get; set; }

    /// <summary>The ground below it is taken for what is placed later.</summary>
    [DescrKey("write_in_object_grid")]
    public bool WriteInObjectGrid { get; set; } = true;

    /// <summary>
    /// A sphere takes Size.X on all three axes before scaling: 4 at scale (1, 2, 1) gives (4, 8,
    /// 4).
    /// </summary>
    public override Vector3 Footprint => (IsSphere ? new Vector3(Size.X) : Size) * Transform.LocalScale;

    public override void Load(RawNode node)
    {
        base.Load(node);
        LoadTiles(node);
        LoadComponents<GenNodeComponentDescrView>(node, "components");
        LoadChildren<BaseGenNodeDescrView>(node, "items");
    }

    public override void Save(RawNode node)
    {
        base.Save(node);
        // Moves these keys, where present, behind the others from base.Save; tiles, components and
        // items are added afterwards and so follow them.
        PutLast(node, "position", "write_in_object_grid");
        SaveTiles(node);
        SaveComponents<GenNodeComponentDescrView>(node, "components");
        SaveChildren<BaseGenNodeDescrView>(node, "items");
    }

    public override void DrawGizmos(Gizmos gizmos)
    {
        var settings = Services.GizmosSettings;
        if (!settings.Nodes || !settings.IsDrawItem(this))
            return;

        var color = settings.GetColor(this);
        if (!WriteInObjectGrid)
            color = color with { A = color.A * 0.3f };
        var (at, scale) = (Transform.Position, Transform.LocalScale);
        // A sphere is drawn at the height ItemsY instead of its own, and its radius takes only the
        // scale's x: Size.X 4 at scale 1 gives 2.
        if (IsSphere)
            gizmos.WireSphere(at with { Y = settings.ItemsY }, Size.X * scale.X / 2, color);
        else
            gizmos.WireBox(at, Transform.Rotation, Size * scale, color);
    }

    /// <summary>The cells of its tile pattern.</summary>
    protected override void DrawSelectedSelf(Gizmos gizmos)
    {
        var at = Transform.Position;
        // Without tiles the product is 0, so the divisions by the width below are never reached.
        for (var i = 0; i < TilesMatchWidth * TilesMatchHeight; i++)
        {
            var (column, row) = (i % TilesMatchWidth, i / TilesMatchWidth);
            // Cells are 2 wide and centred on the node: width 3 gives x offsets -2, 0 and 2, width
            // 2 gives -1 and 1. The node's rotation and scale don't count.
            var cell = at + new Vector3(2 * column - (TilesMatchWidth - 1), 0, 2 * row - (TilesMatchHeight - 1));
            gizmos.WireBox(cell, Quaternion.Identity, new Vector3(2, 0, 2), Platform.Rendering.Color.White);
            if (i < TilesMatchStr.Count && TilesReplaceStr.Count == TilesMatchWidth * TilesMatchHeight)
                gizmos.Label(cell, TilesMatchStr[i], Platform.Rendering.Color.White);
        }
    }
}
