namespace Murvel.Client.Interface;

/// <summary>Opens the windows about the player's character.</summary>
public sealed class StatsDialogContext : DialogContext
{
    public StatsDialogContext(string dialogId) : base(dialogId) =>
        AllowedDialogIds.UnionWith(["stats", "pet_console", "technology", "mastery_ability_tree"]);

    public override bool IsPermanent => true;
}
