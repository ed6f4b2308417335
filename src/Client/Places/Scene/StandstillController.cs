namespace Murvel.Client.Places;

/// <summary>Time stands still while a window hides somebody who is after the player: nobody is hurt by what they can't see.</summary>
public sealed class StandstillController(BattleController battle) : IBattlePart
{
    private bool _stands;

    public void OnFrame()
    {
        var stands = battle.Manager.DialogsManager.GetFullscreenDialog() is not null && battle.IsPlaying && (_stands || battle.Player.IsCombatState());
        if (stands == _stands)
            return;
        _stands = stands;
        if (stands)
            battle.Manager.Engine?.AddPauseLock(this);
        else
            battle.Manager.Engine?.ReleasePauseLock(this);
    }

    public void Dispose() => battle.Manager.Engine?.ReleasePauseLock(this);
}
