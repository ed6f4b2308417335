/*
 * Runs through the leave handlers in order and raises OnConfirm once all of them let the player
 * go.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Places;

/// <summary>Asks all questions before the player leaves a place, one after the other.</summary>
public sealed class GlobalMapLocationLeaveHandlers
{
    private readonly List<GlobalMapLocationLeaveHandler> _leaveHandlers;

    public GlobalMapLocationLeaveHandlers(GameManager manager)
    {
        _leaveHandlers =
        [
            new QuestLocationLeaveHandler(manager), new CanyonChallengeLocationLeaveHandler(manager), new SpiritCaveLocationLeaveHandler(manager),
        ];
        _leaveHandlers.ForEach(handler => handler.OnConfirm += ProcessLeaveLocation);
    }

    /// <summary>Nothing speaks against leaving any more.</summary>
    public event Action? OnConfirm;

    /// <summary>
    /// Each confirmation calls this again from the first handler on, so a handler must return true
    /// once its loss has happened, or its question would come back.
    /// </summary>
    public void ProcessLeaveLocation()
    {
        // TrueForAll stops at the first false, so later handlers neither ask nor end anything yet.
        if (_leaveHandlers.TrueForAll(static handler => handler.TryLeaveLocation()))
            OnConfirm?.Invoke();
    }

    public void Dispose()
    {
        _leaveHandlers.ForEach(handler => handler.OnConfirm -= ProcessLeaveLocation);
        _leaveHandlers.Clear();
    }
}
