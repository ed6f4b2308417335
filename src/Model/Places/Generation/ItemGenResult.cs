/*
 * Holds the outcome of placing one item and converts it to and from a raw node, so that a layout
 * can be recorded and compared later. A result made during generation carries its item; one read
 * back has only pose and id, which is all that EqualsForTest looks at.
 */
using System.Numerics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>One placed item and its pose in the world.</summary>
public sealed class ItemGenResult
{
    private const float Tolerance = 0.001f;

    /// <summary>
    /// Null only in a result read from a raw node, where GenItem throws.
    /// </summary>
    private readonly GenItem? _genItem;

    public ItemGenResult(
        GenItem genItem, Vector3 postion, Quaternion rotation, Vector3 scale, string generationId,
        PlacingGenResult? placingGenResult = null) =>
        (_genItem, Postion, Rotation, Scale, GenerationId, PlacingGenResult) =
        (genItem, postion, rotation, scale, generationId, placingGenResult);

    /// <summary>Reads what <see cref="ToDict"/> wrote: a pose to compare with, which has no <see cref="GenItem"/>.</summary>
    public ItemGenResult(RawNode node)
    {
        // The keys must match those in ToDict letter for letter, "Postion" included.
        Postion = node.GetVector3("Postion");
        Rotation = node.GetQuaternion("Rotation", defaultW: 1);
        Scale = node.GetVector3("Scale");
        GenerationId = node.GetString("GenerationId");
    }

    public GenItem GenItem => _genItem ?? throw new InvalidOperationException("A recorded result has no item.");

    public Vector3 Postion { get; }

    public Quaternion Rotation { get; }

    public Vector3 Scale { get; }

    public string GenerationId { get; }

    /// <summary>The way to the item, in placer mode.</summary>
    public PlacingGenResult? PlacingGenResult { get; }

    /// <summary>
    /// The tolerance is absolute and exclusive: 5 and 5.0005 match, 5 and 5.002 do not.
    /// </summary>
    public static bool Approximately(float a, float b) => MathF.Abs(a - b) < Tolerance;

    public static bool Approximately(Vector3 a, Vector3 b) => Approximately(a.X, b.X) && Approximately(a.Y, b.Y) && Approximately(a.Z, b.Z);

    public static bool Approximately(Quaternion a, Quaternion b) =>
        Approximately(a.X, b.X) && Approximately(a.Y, b.Y) && Approximately(a.Z, b.Z) && Approximately(a.W, b.W);

    public RawNode ToDict() => new()
    {
        ["Postion"] = ToList(Postion.GetArray()),
        ["Rotation"] = ToList(Rotation.GetArray()),
        ["Scale"] = ToList(Scale.GetArray()),
        ["GenerationId"] = GenerationId,
    };

    /// <summary>
    /// The id must match exactly, while each pose component may differ by less than the tolerance.
    /// </summary>
    public bool EqualsForTest(ItemGenResult other) =>
        GenerationId == other.GenerationId
        && Approximately(Postion, other.Postion) && Approximately(Rotation, other.Rotation) && Approximately(Scale, other.Scale);

    /// <summary>
    /// The cast to double comes before boxing, so the list holds doubles and not floats.
    /// </summary>
    private static RawList ToList(float[] numbers) => new(numbers.Select(number => (object)(double)number));
}
