/*
 * Keeps the line of a layer as Point objects below the layer's own object, in the order in which
 * the line runs. Load makes one object for each entry of "points", and Save writes the list back
 * from the active ones. PointsGroup names a group to follow instead.
 */
using System.Numerics;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using Murvel.Tools.Drawing;

namespace Murvel.Tools.Editing;

/// <summary>Lines its children up along the points below it, or along a group of points that others have left.</summary>
[TypeKey<GenNodeComponentDescrView>("along_line")]
public sealed class AlongLineGenLayerDescrView : GenLayerDescrView, IGizmosRedirect
{
    [DescrKey("points_group", Always = true)]
    public string PointsGroup { get; set; } = "";

    [DescrKey("center")]
    public bool Center { get; set; }

    [DescrKey("random_angle")]
    public bool RandomAngle { get; set; }

    [DescrKey("random_scale")]
    public bool RandomScale { get; set; }

    public override void Load(RawNode node)
    {
        base.Load(node);
        LoadPoints(node);
    }

    public override void Save(RawNode node)
    {
        base.Save(node);
        SavePoints(node);
        Arrange(node, "points");
    }

    /// <summary>
    /// The first point lands at (4, 0, 0); after points at x = 4 and x = 7 the next lands at x =
    /// 10.
    /// </summary>
    [EditorCommand]
    public void AddPoint() => Add(Point.After(this));

    /// <summary>
    /// Joins each point to the one before it, so fewer than two draw nothing.
    /// </summary>
    protected override void DrawSelectedSelf(Gizmos gizmos)
    {
        var points = ActiveChildren<Point>().Select(static point => point.Transform.Position).ToList();
        for (var i = 1; i < points.Count; i++)
            gizmos.Line(points[i], points[i - 1], Color.White);
    }

    private void LoadPoints(RawNode node) => node.GetVector3List("points").ForEach(Add);

    /// <summary>
    /// Positions are relative to the layer's object, so moving it moves the line without changing
    /// this list.
    /// </summary>
    private void SavePoints(RawNode node) =>
        node["points"] = new RawList(ActiveChildren<Point>().Select(static point => DescrValues.Write(point.Transform.LocalPosition)));

    private void Add(Vector3 point)
    {
        var child = new SceneObject(Stage, "point", Owner);
        child.Transform.LocalPosition = point;
        child.Add<Point>();
    }
}
