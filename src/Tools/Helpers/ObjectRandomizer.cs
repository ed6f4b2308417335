using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Tools.Editing;

namespace Murvel.Tools.Helpers;

/// <summary>Scatters, scales and turns the objects below its own, each by chance within the given ranges.</summary>
public sealed class ObjectRandomizer : SceneHelper
{
    /// <summary>The address of a template that each object can get as a child.</summary>
    public string Child { get; set; } = "";

    /// <summary>In degrees, on top of how an object is turned.</summary>
    public Vector2 Rotation { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>In metres, on top of where an object is.</summary>
    public Vector2 PositionX { get; set; }

    public Vector2 PositionZ { get; set; }

    private List<SceneObject> Objects => [.. Owner.Children];

    /// <exception cref="FormatException">There is no such template.</exception>
    [EditorCommand]
    public void SpawnChildren()
    {
        var template = Stage.Assets.Load<SceneObject>(Child) ?? throw new FormatException($"no template '{Child}'");
        Objects.ForEach(made => template.Copy(made));
    }

    [EditorCommand]
    public void RemoveChildren() => Objects.SelectMany(static made => made.Children).ToList().ForEach(static child => child.DestroyNow());

    [EditorCommand]
    public void RandomizePosition() => Objects.ForEach(made => made.Transform.Position += new Vector3(Draw(PositionX), 0, Draw(PositionZ)));

    [EditorCommand]
    public void RandomizeScale() => Objects.ForEach(made => made.Transform.LocalScale = new Vector3(Draw(Scale), Draw(Scale), Draw(Scale)));

    [EditorCommand]
    public void RandomizeRotation() =>
        Objects.ForEach(made => made.Transform.LocalRotation *= Angles.FromEuler(0, Draw(Rotation), 0));

    private static float Draw(Vector2 range) => float.Lerp(range.X, range.Y, Random.Shared.NextSingle());
}
