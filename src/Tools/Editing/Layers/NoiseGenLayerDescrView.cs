/*
 * Holds the settings of a scattering layer and turns its zones into scene objects and back. Load
 * makes a child object with a Zone for each entry of the two lists; after that the children hold
 * the zones, and Save, the drawing and the two commands work on them. Both kinds share this code,
 * with a flag that picks key, name and colour.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>Scatters its children over free ground, within some zones and outside others.</summary>
[TypeKey<GenNodeComponentDescrView>("noise")]
public sealed class NoiseGenLayerDescrView : GenLayerDescrView, IGizmosRedirect
{
    private static readonly Color IncludeZoneColor = new(0, 1, 0, 0.3f);
    private static readonly Color ExcludeZoneColor = new(1, 0, 0, 0.3f);

    /// <summary>
    /// CountMinMax overwrites this and MaxItemsMax, and rounds a half to the even number: weights
    /// of 1 and 1.5 make 2.5, which gives 2.
    /// </summary>
    [DescrKey("max_items_min", Always = true)]
    public int MaxItemsMin { get; set; }

    [DescrKey("max_items_max", Always = true)]
    public int MaxItemsMax { get; set; }

    [DescrKey("spawn_big_items_before")]
    public bool SpawnBigItemsBefore { get; set; }

    /// <summary>The least distance from what was there before, in cells of the object grid.</summary>
    [DescrKey("MinDistanceField")]
    public float MinDistanceField { get; set; }

    public override void Load(RawNode node)
    {
        base.Load(node);
        LoadZones(node, include: true);
        LoadZones(node, include: false);
    }

    public override void Save(RawNode node)
    {
        base.Save(node);
        SaveZone(node, include: true);
        SaveZone(node, include: false);
        // Taking the key out and setting it again moves it behind the zones; where the base method
        // wrote none, Remove returns false and it stays out.
        if (node.Remove("MinDistanceField"))
            node["MinDistanceField"] = MinDistanceField;
    }

    /// <summary>Sets both numbers of items to the sum of the children's weights.</summary>
    [EditorCommand]
    public void CountMinMax() =>
        MaxItemsMin = MaxItemsMax = (int)MathF.Round(ActiveChildren<NoiseGenLayerChildDescrView>().Sum(static child => child.Weight));

    [EditorCommand]
    public void AddIncludeZone() => Add(new Vector4(0, 0, 10, 10), include: true);

    [EditorCommand]
    public void AddExcludeZone() => Add(new Vector4(0, 0, 10, 10), include: false);

    protected override void DrawSelectedSelf(Gizmos gizmos)
    {
        var settings = Services.GizmosSettings;
        foreach (var zone in ActiveChildren<Zone>())
        {
            if (zone.Include ? settings.IncludeZones : settings.ExcludeZones)
                zone.DrawGizmos(gizmos, zone.Include ? IncludeZoneColor : ExcludeZoneColor);
        }
    }

    private static string KeyOf(bool include) => include ? "include_zones" : "exclude_zones";

    /// <summary>Each is written as the x and z of its middle, its width and its depth.</summary>
    private void LoadZones(RawNode node, bool include)
    {
        foreach (var zone in node.GetVector4List(KeyOf(include)))
            Add(zone, include);
    }

    private void Add(Vector4 zone, bool include)
    {
        var child = new SceneObject(Stage, include ? "zone+" : "zone-", Owner);
        // An entry of 3, 5, 10, 4 gets the position (3, 0, 5) and the scale (10, 1, 4), relative
        // to the layer's object. SaveZone reads back X and Z of both, so a change of height isn't
        // kept.
        child.Transform.LocalPosition = new Vector3(zone.X, 0, zone.Y);
        child.Transform.LocalScale = new Vector3(zone.Z, 1, zone.W);
        child.Add<Zone>(made => made.Include = include);
    }

    /// <summary>
    /// Writes an empty list if there are no zones of this kind.
    /// </summary>
    private void SaveZone(RawNode node, bool include) => node[KeyOf(include)] = new RawList(ActiveChildren<Zone>()
        .Where(zone => zone.Include == include)
        .Select(static zone => (zone.Transform.LocalPosition, zone.Transform.LocalScale))
        .Select(static zone => new RawList([zone.LocalPosition.X, zone.LocalPosition.Z, zone.LocalScale.X, zone.LocalScale.Z])));
}
