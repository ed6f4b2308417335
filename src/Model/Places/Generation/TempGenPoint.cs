/*
 * Records where its node ends up: every placement appends one point to the group in the context,
 * so the points stand in the order in which they were placed.
 */
using System.Numerics;
using Murvel.Shared.Extensions;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Places;

/// <summary>Leaves the place of its node in a named group, for a later layer to use.</summary>
[TypeKey<GenNodeComponent>("tmp_point")]
public sealed class TempGenPoint(RawNode descrNode, GenNode node) : GenNodeComponent(node)
{
    public string Group { get; } = descrNode.GetString("group");

    public bool LastPoint { get; } = descrNode.GetBool("last_point");

    public int Alignment { get; } = descrNode.GetInt("Alignment");

    protected override void InnerPlace(LocationGenContext ctx, Vector3 scale, Vector3 pos, Quaternion rot, string uniqueId)
    {
        // Stays null when the context has no placing path.
        PlacingGenResult? way = null;
        if (ctx.PlacingPath is { } path)
        {
            // The instruction is on the path only while the proxy result is taken from it; left
            // there, it would stay in the shared path.
            var point = path.AddInstruction(new UniquePointItem());
            way = path.ProxyPlacingGenResult();
            path.RemoveInstruction(point);
        }

        ctx.TempGenPoint.GetOrCreate(Group).Add(
            new TempGenPointResult(pos) { Rot = rot, Scale = scale, LastPoint = LastPoint, Alignment = Alignment, PlacingGenResult = way });
    }
}
