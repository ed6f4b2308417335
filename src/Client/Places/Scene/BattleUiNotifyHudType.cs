namespace Murvel.Client.Places;

/// <summary>The tone of a notice in the HUD.</summary>
public enum BattleUiNotifyHudType
{
    None,
    Info,
    Success,
    Fail,
    Warning,
}
