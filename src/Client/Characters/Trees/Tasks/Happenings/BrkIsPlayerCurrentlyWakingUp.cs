namespace Murvel.Client.Characters;

/// <summary>The player is getting up after a death.</summary>
public sealed class BrkIsPlayerCurrentlyWakingUp : BrkConditional
{
    protected override bool Holds() => Context.BattleController.PlayerController.IsCurrentlyWakingUp;
}
