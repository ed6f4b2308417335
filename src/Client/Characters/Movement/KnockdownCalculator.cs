/*
 * Follows the model's knockdown state through its change event, from construction until Dispose,
 * and remembers in one flag whether this object made the body fall.
 */
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Lets the body fall while the model is knocked down, and has it get up afterwards.</summary>
public sealed class KnockdownCalculator
{
    private readonly GameCharacterController _character;
    private readonly StatesModel _states;
    private bool _fell;

    public KnockdownCalculator(GameCharacterController character)
    {
        (_character, _states) = (character, character.Model.States);
        // Resetting before subscribing keeps this deactivation from reaching the handler.
        _states.Knockdown.Deactivate();
        _states.Knockdown.Changed += UpdateKnockdownState;
    }

    public void Dispose() => _states.Knockdown.Changed -= UpdateKnockdownState;

    private void UpdateKnockdownState(State knockdown)
    {
        // A knockdown that starts during parkour leaves the flag unset, so its end plays no
        // getting up either.
        if (knockdown.Activated && !_fell && !_states.Parkour.Activated)
        {
            _fell = true;
            _character.Movement.SetKnockdownMode();
            _character.DisableBody(false, false);
        }
        else if (!knockdown.Activated && _fell)
        {
            _fell = false;
            // The dead stay down, though the flag is cleared.
            if (!_character.Model.IsDead)
                _character.AliveBodyAnimation(true);
        }
    }
}
