namespace Murvel.Model.PatchNotes;

/// <summary>A page that gives the player something.</summary>
[TypeKey<FinePatchNoteScreenDescription>("reward")]
public sealed class FinePatchNoteRewardScreenDescription(RawNode node) : FinePatchNoteScreenDescription(node)
{
    public IReadOnlyList<string> Rewards { get; } = node.GetStringList("rewards");
}
