using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A page that gives the player something to make up for a fault.</summary>
[TypeKey<FinePatchNoteScreenDescription>("compensation")]
public sealed class FinePatchNoteCompensationScreenDescription(RawNode node) : FinePatchNoteScreenDescription(node)
{
    public IReadOnlyList<string> Rewards { get; } = node.GetStringList("rewards");
}
