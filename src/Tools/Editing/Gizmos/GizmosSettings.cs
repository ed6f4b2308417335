using System.ComponentModel.DataAnnotations;
using System.Numerics;
using Murvel.Model.Places;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>What the editor draws over its scene, in which colours and how high.</summary>
public sealed class GizmosSettings : Component
{
    private static readonly Color Pink = new(1, 0, 1);
    private static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    private SceneObject? _forcedSelected;

    /// <summary>Metres above the ground, of the grids.</summary>
    public float GridY { get; set; } = -1;

    /// <summary>Of the footprints that are spheres.</summary>
    public float ItemsY { get; set; }

    /// <summary>Of the points that the generator has chosen.</summary>
    public float GenResultItemY { get; set; } = 1;

    /// <summary>Of the border, the regions and the cave.</summary>
    public float GenResultGridY { get; set; } = 0.9f;

    public Color EmptySpaceColor { get; set; } = Pink;

    public Color LayerColor { get; set; } = Color.White;

    public Color TmpPointColor { get; set; } = new(1, 0.5f, 0.5f);

    public bool DrawNames { get; set; }

    /// <summary>Metres above the object.</summary>
    [Range(0f, 10f)]
    public float NameOffset { get; set; } = 1;

    public bool ChunksGrid { get; set; }

    public bool ObjectsGrid { get; set; }

    /// <summary>The cells of the objects' grid on which nothing stands.</summary>
    public bool ObjectsGridFreeSpace { get; set; }

    public bool BuildingsGrid { get; set; }

    public bool LocationBorder { get; set; } = true;

    /// <summary>From which the player leaves for elsewhere.</summary>
    public bool LocationLeaveBorder { get; set; }

    public bool GrasslessZones { get; set; }

    public bool IncludeZones { get; set; } = true;

    public bool ExcludeZones { get; set; } = true;

    public bool SpawnPoints { get; set; } = true;

    public bool Nodes { get; set; } = true;

    public bool GeneratedItems { get; set; } = true;

    public bool Layers { get; set; } = true;

    public bool TmpPoints { get; set; } = true;

    public bool TmpPointLabels { get; set; } = true;

    public bool Unknown { get; set; } = true;

    public bool Resources { get; set; } = true;

    public bool Loots { get; set; } = true;

    public bool Avatars { get; set; } = true;

    public bool Furnitures { get; set; } = true;

    public bool EntranceSlots { get; set; } = true;

    public bool Decors { get; set; } = true;

    public bool PointOfInterest { get; set; } = true;

    public bool TerrainMod { get; set; } = true;

    public bool DragBox { get; set; } = true;

    /// <summary>What layers note for their authors: the lines that they follow and the spots that they try.</summary>
    public bool DebugPointsAndLines { get; set; }

    /// <summary>Each region's biome, and how hard it is.</summary>
    public bool Voronoi { get; set; }

    public bool VoronoiEdges { get; set; }

    /// <summary>The spots for landmarks.</summary>
    public bool RegionPoints { get; set; }

    public bool RegionSites { get; set; }

    /// <summary>Ways that are kept clear, though no road is built there.</summary>
    public bool SpecialPaths { get; set; }

    public bool CaveGraph { get; set; }

    /// <summary>How hard each chunk of a cave is, and its part in the way through it.</summary>
    public bool CaveGraphLabels { get; set; }

    /// <summary>The rock of a cave.</summary>
    public bool CaveCellAutomate { get; set; }

    /// <summary>Shows a cave's cells with any of these bits.</summary>
    public int TilesMap { get; set; }

    /// <summary>The same of the squares between the cells.</summary>
    public int TilesMapMC { get; set; }

    /// <summary>What dark labels stand on.</summary>
    public Sprite? HandlesLabelBg { get; set; }

    /// <summary>What bright labels stand on.</summary>
    public Sprite? DarkHandlesLabelBg { get; set; }

    public Dictionary<ItemType, Color> Colors { get; } = new()
    {
        [ItemType.Unknown] = Pink,
        [ItemType.Resource] = new(0, 1, 0),
        [ItemType.Loot] = new(1, 0.92156863f, 0.015686275f),
        [ItemType.Avatar] = new(1, 0, 0),
        [ItemType.Building] = new(0.6f, 0.2f, 0.2f),
        [ItemType.EntranceSlot] = new(0, 1, 1),
        [ItemType.Decor] = Grey,
        [ItemType.PointOfInterest] = Color.White,
        [ItemType.TerrainMod] = Grey,
        [ItemType.DragBox] = Grey,
    };

    /// <summary>The object that is drawn as selected.</summary>
    public SceneObject? Selected => _forcedSelected ?? EditorWindow.Of(Stage)?.Editor.Selected;

    /// <summary>Lets another object be drawn as selected, until this is called with null.</summary>
    /// <exception cref="InvalidOperationException">There is one already.</exception>
    public void UpdateForcedSelected(SceneObject? selected)
    {
        if (_forcedSelected is not null && selected is not null)
            throw new InvalidOperationException("Another object is drawn as selected.");
        _forcedSelected = selected;
    }

    public void DrawGizmosLabel(Gizmos gizmos, Vector3 at, string text, bool hasBackground, Color color) =>
        gizmos.Label(at, text, color, !hasBackground ? null : IsBright(color) ? DarkHandlesLabelBg : HandlesLabelBg);

    public static bool IsBright(Color color) => color.R + color.G + color.B > 1.5f;

    public bool IsDrawItem(BaseGenNodeDescrView node)
    {
        if (node.Get<GenLayerDescrView>() is not null)
            return Layers;
        if (node.Get<TempGenPointDescrView>() is not null)
            return TmpPoints;
        return node.Get<GenItemDescrView>() is { } item ? IsDrawItem(item.ItemType) : Unknown;
    }

    public bool IsDrawItem(ItemType type) => type switch
    {
        ItemType.Resource => Resources,
        ItemType.Loot => Loots,
        ItemType.Avatar => Avatars,
        ItemType.Building => Furnitures,
        ItemType.EntranceSlot => EntranceSlots,
        ItemType.Decor => Decors,
        ItemType.PointOfInterest => PointOfInterest,
        ItemType.TerrainMod => TerrainMod,
        ItemType.DragBox => DragBox,
        _ => Unknown,
    };

    public Color GetColor(BaseGenNodeDescrView node)
    {
        if (node.Get<GenLayerDescrView>() is not null)
            return LayerColor;
        if (node.Get<TempGenPointDescrView>() is not null)
            return TmpPointColor;
        return node.Get<GenItemDescrView>() is { } item ? GetColor(item.ItemType) : EmptySpaceColor;
    }

    public Color GetColor(ItemType type) => Colors.GetValueOrDefault(type, Pink);
}
