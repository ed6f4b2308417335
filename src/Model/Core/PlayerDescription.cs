namespace Murvel.Model.Core;

/// <summary>The design record "player": the rules that hold for every player.</summary>
public sealed class PlayerDescription(RawNode node)
{
    public DemandingSaveDescription DemandingSave { get; } = new(node.GetNode("demanding_save"));

    /// <summary>The game may upload a save while it is being closed.</summary>
    public bool SyncSaveEnabled { get; } = node.GetBool("sync_save_enabled");
}
