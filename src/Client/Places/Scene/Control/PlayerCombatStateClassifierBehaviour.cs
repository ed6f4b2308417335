/*
 * Looks for living, activated, non-friendly characters around the player at a configured interval
 * and passes the result to the player's model as the combat state. Update keeps the pace,
 * CheckCombatState walks the grid cells near the player, and CheckCharacterAsCombatState judges
 * each character found there.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Places;

/// <summary>Tells the player's model whether an angry enemy is near.</summary>
public sealed class PlayerCombatStateClassifierBehaviour(BattleController battle) : PlayerBehaviour(battle)
{
    /// <summary>
    /// Zero at first, so the first Update normally checks at once instead of waiting for a period.
    /// </summary>
    private double _nextUpdateTs;

    public override void Update(double dt)
    {
        if (Manager.TsNow.Now < _nextUpdateTs)
            return;

        var description = Player.Description.CombatStateClassifier;
        _nextUpdateTs = Manager.TsNow.Now + description.CheckPeriod;
        Player.SetCombatState(CheckCombatState(description.Range));
    }

    /// <summary>
    /// No further check would correct the state after this, so it is cleared here.
    /// </summary>
    public override void Dispose()
    {
        Player.SetCombatState(false);
        base.Dispose();
    }

    private bool CheckCombatState(float range)
    {
        var (grid, isFighting) = (Battle.LocationGrid, false);
        var cells = grid.GetPooledQueryGridIterator();
        cells.Query(PlayerModel.Position, range);
        // A hit ends the search after the current cell. It is kept in a flag instead of returned,
        // because the pooled iterator has to be released below on either outcome.
        while (!isFighting && cells.Next())
        {
            if (grid.GetGridCell(cells) is not { } cell)
                continue;
            foreach (var place in cell.Characters.AsSpan())
                isFighting |= place?.Character?.Model is { } character && CheckCharacterAsCombatState(character, range);
        }

        grid.ReleasePooledQueryGridIterator(cells);
        return isFighting;
    }

    /// <summary>Whoever stands on a cliff above the player is near as well.</summary>
    private bool CheckCharacterAsCombatState(CharacterModel character, float range) =>
        character is { IsDead: false, IsPlayer: false, States.Agro.Activated: true } && character.Position.IsInRangeXZ(PlayerModel.Position, range)
        && PlayerModel.GetRelationTo(character).Attitude != Attitude.Friendly;
}
