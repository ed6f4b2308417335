/*
 * A routine leads the stroller from one act to the next, each wait ending before the following act
 * begins. It ends itself when it finds that the player has taken over, which it looks up after the
 * waits and in each frame of a walk.
 */
using System.Collections;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Shows what can be done here, until the player takes over: a walk to the chest, a throw, and a rest by the fire.</summary>
public sealed class Tour : Component
{
    [Authored] private Stroller _stroller;
    [Authored] private CrateThrower _thrower;
    [Authored] private PlayerControl _player;
    [Authored] private TreasureChest _chest;
    [Authored] private ShyDeer _deer;
    [Authored] private Transform _chestPlace;
    [Authored] private Transform _firePlace;
    [Authored] private Transform _fire;

    protected override void OnStart() => Run(Show());

    private IEnumerator Show()
    {
        yield return Wait.Seconds(1.5f);
        yield return Walk(_chestPlace, fast: false);
        if (_player.HasTakenOver)
            yield break;
        // `Walk` can also end early, and its `yield break` doesn't end this routine, hence the
        // check before this line.
        _stroller.Face(_chest.Transform.Position);
        yield return Wait.Seconds(2);
        if (_player.HasTakenOver)
            yield break;
        // The aim is taken at this moment, wherever the deer has strolled by now.
        _thrower.ThrowAt(_deer.Middle);
        yield return Wait.Seconds(3);
        yield return Walk(_firePlace, fast: true);
        if (_player.HasTakenOver)
            yield break;
        _stroller.Face(_fire.Position);
        _stroller.Do("ActionSit");
    }

    private IEnumerator Walk(Transform place, bool fast)
    {
        if (_player.HasTakenOver)
            yield break;
        _stroller.IsRunningFast = fast;
        _stroller.GoTo(place.Position);
        // Arrival and takeover both end the loop, and a takeover leaves the path as it is.
        while (_stroller.IsMoving && !_player.HasTakenOver)
            yield return null;
    }
}
