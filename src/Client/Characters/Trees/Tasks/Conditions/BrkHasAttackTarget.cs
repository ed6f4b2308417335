namespace Murvel.Client.Characters;

/// <summary>The player aims at this character; for an empty variable, at nobody.</summary>
public sealed class BrkHasAttackTarget : BrkConditional
{
    public SharedBrkCharacterModelVariable target = new();

    protected override bool Holds() => Context.BattleController.PlayerController.TargetDetection.EnemyTarget?.Model == target.Unwrap;
}
