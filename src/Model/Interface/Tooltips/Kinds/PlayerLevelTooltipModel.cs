namespace Murvel.Model.Interface;

/// <summary>Why the player's level doesn't rise.</summary>
public sealed record PlayerLevelTooltipModel(bool FromBattlePass = false) : ITooltipModel
{
    public string Type => "player_max_level";

    public bool HideOnDeselect => false;
}
