namespace Murvel.Model.PatchNotes;

/// <summary>A page that gives the player something to make up for a fault.</summary>
[TypeKey<FinePatchNoteScreenDescription>("compensation")]
public sealed class FinePatchNoteCompensationScreenDescription(RawNode node) : FinePatchNoteScreenDescription(node)
{
    public IReadOnlyList<string> Rewards { get; } = node.GetStringList("rewards");
}
