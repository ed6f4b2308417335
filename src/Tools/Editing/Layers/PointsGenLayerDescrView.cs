/*
 * Holds the settings of a layer that places children on points, and turns those points into scene
 * objects and back. Load makes a child object with a Point for each entry, and Save reads position
 * and yaw from these children again, so an edit in the scene needs no other bookkeeping.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>Puts its children on the points below it, or on a group of points that others have left.</summary>
[TypeKey<GenNodeComponentDescrView>("points")]
public sealed class PointsGenLayerDescrView : GenLayerDescrView, IGizmosRedirect
{
    private static readonly Color PointColor = new(0, 1, 0);

    [DescrKey("points_group")]
    public string PointsGroup { get; set; } = "";

    [DescrKey("max_items_min", Always = true)]
    public int MaxItemsMin { get; set; }

    [DescrKey("max_items_max", Always = true)]
    public int MaxItemsMax { get; set; }

    [DescrKey("check_free_space")]
    public bool CheckFreeSpace { get; set; }

    [DescrKey("skip_points_out_obj_grid")]
    public bool SkipPointsOutObjGrid { get; set; }

    public override void Load(RawNode node)
    {
        base.Load(node);
        LoadPoints(node);
    }

    public override void Save(RawNode node)
    {
        base.Save(node);
        SavePoints(node);
        // The base method has arranged the node already, but before the points were in it; this
        // second pass puts them right behind the type.
        Arrange(node, "points");
    }

    [EditorCommand]
    public void AddPoint() => Add(Point.After(this));

    protected override void DrawSelectedSelf(Gizmos gizmos)
    {
        if (!Services.GizmosSettings.SpawnPoints)
            return;
        foreach (var point in ActiveChildren<Point>())
            point.DrawGizmos(gizmos, PointColor);
    }

    /// <summary>Each is written as its x, its yaw and its z.</summary>
    private void LoadPoints(RawNode node) => node.GetVector3List("points").ForEach(Add);

    private void SavePoints(RawNode node)
    {
        var points = ActiveChildren<Point>()
            .Select(static point => DescrValues.Write(point.Transform.LocalPosition with { Y = point.Angles.Of(point.Transform).Y }))
            .ToList();
        // Without points the key is left out, not written as an empty list.
        if (points.Count > 0)
            node["points"] = new RawList(points);
    }

    private void Add(Vector3 point)
    {
        var child = new SceneObject(Stage, "point", Owner);
        // The middle number is a yaw, not a height: 4, 90, 7 stands at (4, 0, 7), turned by 90
        // degrees. SavePoints puts the yaw back in that place, so the height of a moved point is
        // lost.
        child.Transform.LocalPosition = point with { Y = 0 };
        child.Add<Point>(made => made.RotateEnabled = true).Angles.Turn(child.Transform, new Vector3(0, point.Y, 0));
    }
}
