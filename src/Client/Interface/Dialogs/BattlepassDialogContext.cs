namespace Murvel.Client.Interface;

/// <summary>Opens a battle pass.</summary>
/// <param name="battlepassId">None for the one that runs.</param>
/// <param name="scrollToLevel">None for the player's.</param>
public sealed class BattlepassDialogContext(string? battlepassId = null, int? scrollToLevel = null) : DialogContext("battlepass")
{
    public string? BattlepassId => battlepassId;

    public int? ScrollToLevel => scrollToLevel;
}
