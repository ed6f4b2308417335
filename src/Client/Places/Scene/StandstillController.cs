using Murvel.Model.Characters;

namespace Murvel.Client.Places;

/// <summary>Time stands still while a window hides somebody who is after the player: nobody is hurt by what they can't see.</summary>
public sealed class StandstillController(BattleController battle) : IBattlePart
{
    /// <summary>Metres from which a fight reaches the player before a window is closed.</summary>
    private const float Range = 16;

    private readonly List<CharacterModel> _near = [];
    private bool _stands;

    public void OnFrame()
    {
        var stands = battle.Manager.DialogsManager.GetFullscreenDialog() is not null && battle.IsPlaying && (_stands || IsThreatened());
        if (stands == _stands)
            return;
        _stands = stands;
        if (stands)
            battle.Manager.Engine?.AddPauseLock(this);
        else
            battle.Manager.Engine?.ReleasePauseLock(this);
    }

    public void Dispose() => battle.Manager.Engine?.ReleasePauseLock(this);

    private bool IsThreatened()
    {
        var hero = battle.Player.Character;
        _near.Clear();
        battle.World.Providers.SpatialPartitioning.QueryCharactersInRange(_near, hero.Position, Range);
        foreach (var other in _near)
        {
            if (other is { IsPlayer: false, IsPet: false, IsDead: false } && (other.SpottedPlayer || other.States.Agro.Activated)
                && other.GetRelationTo(hero).Attitude == Attitude.Aggressive)
                return true;
        }

        return false;
    }
}
