/*
 * Holds up the character's queue by adding up update time and completing once the delay is
 * reached.
 */
using Murvel.Model.Core;

namespace Murvel.Model.Characters;

/// <summary>A pause that the player can't interrupt.</summary>
public sealed class DelayAction : CharacterAction
{
    private readonly float _delay;
    private double _timer;

    public DelayAction(CharacterModel character, float delay, bool blockUi, World world)
        : base("delay", character, world)
    {
        _delay = delay;
        Unbroken = true;
        BlockUi = blockUi;
        ModelAction = true;
    }

    protected override void OnUpdate(double dt)
    {
        _timer += dt;
        // A delay of 0 still lasts until the first update, because nothing completes on being
        // added.
        if (_timer >= _delay)
            CallCompleted();
    }
}
