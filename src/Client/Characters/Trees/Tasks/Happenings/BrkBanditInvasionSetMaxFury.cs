namespace Murvel.Client.Characters;

/// <summary>Provokes an invasion, and fails on the world map.</summary>
public sealed class BrkBanditInvasionSetMaxFury : InstantAction
{
    protected override bool Try()
    {
        if (Context.GameManager.BattleController is null)
            return false;
        Context.Player.Invasion.TutorialSetMaxFury();
        return true;
    }
}
