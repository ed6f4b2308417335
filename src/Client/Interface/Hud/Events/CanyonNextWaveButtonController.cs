/*
 * Gives NextWaveButtonController the arena's conditions; the base reads IsAtItsLocation first and
 * calls Subscribe only where it holds. A click just raises OnNextWaveButtonClicked, and the
 * button's look then follows from the arena's events.
 */
using Murvel.Client.Places;
using Murvel.Model.Core;

namespace Murvel.Client.Interface;

/// <summary>Calls the arena's next wave; the arena's HUD starts it.</summary>
public sealed class CanyonNextWaveButtonController : NextWaveButtonController
{
    public event Action? OnNextWaveButtonClicked;

    protected override bool IsAtItsLocation => Battle.Location.Description.Id == Player.CanyonChallengeModel.LocationId;

    protected override bool CanStartNextWave() => Battle.CanyonChallengeController.CanStartNextWave();

    protected override void StartNextWave() => OnNextWaveButtonClicked?.Invoke();

    protected override void Subscribe()
    {
        var arena = Player.CanyonChallengeModel;
        Listen(arena, nameof(arena.OnChallengeFinish), Refresh);
        Listen(arena, nameof(arena.OnRewardsCalculated), Refresh);
        Listen(arena, nameof(arena.OnWaveStart), OnWaveStart);
        Listen(arena, nameof(arena.OnWaveCancel), Refresh);
        Listen(arena, nameof(arena.OnWaveComplete), Refresh);
        Listen(arena, nameof(arena.OnReset), Refresh);
        Listen(Battle.CanyonChallengeController, nameof(CanyonChallengeController.OnCountdownStart), Refresh);
    }

    /// <summary>
    /// A visible button stays until its press has played. A hidden one has nothing to play and
    /// refreshes at once, unless a late hide is pending, which ends in a Refresh of its own.
    /// </summary>
    private void OnWaveStart()
    {
        if (Owner.ActiveInTree)
            HideLate();
        else
            RefreshUnlessHeld();
    }
}
