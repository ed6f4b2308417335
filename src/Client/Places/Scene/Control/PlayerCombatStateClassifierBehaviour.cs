using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Client.Places;

/// <summary>Tells the player's model whether an angry enemy is near.</summary>
public sealed class PlayerCombatStateClassifierBehaviour(BattleController battle) : PlayerBehaviour(battle)
{
    private readonly List<CharacterModel> _near = [];
    private double _nextUpdateTs;

    public override void Update(double dt)
    {
        if (Manager.TsNow.Now < _nextUpdateTs)
            return;

        var description = Player.Description.CombatStateClassifier;
        _nextUpdateTs = Manager.TsNow.Now + description.CheckPeriod;
        Player.SetCombatState(CheckCombatState(description.Range));
    }

    public override void Dispose()
    {
        Player.SetCombatState(false);
        base.Dispose();
    }

    private bool CheckCombatState(float range)
    {
        _near.Clear();
        World.Providers.SpatialPartitioning.QueryCharactersInRange(_near, PlayerModel.Position, range);
        foreach (var character in _near)
        {
            if (character is { IsDead: false, IsPlayer: false, States.Agro.Activated: true }
                && PlayerModel.GetRelationTo(character).Attitude != Attitude.Friendly)
                return true;
        }

        return false;
    }
}
