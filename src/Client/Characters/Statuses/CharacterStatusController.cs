using Murvel.Client.Core;

namespace Murvel.Client.Characters;

/// <summary>Shows a character's condition: shivering and sweating, hiding in bushes, and its status effects.</summary>
public sealed class CharacterStatusController(GameManager manager, GameCharacterController character)
{
    private readonly ColdStateChecker _coldStateChecker = new(character);
    private readonly MobStealthStateChecker _mobStealthStateChecker = new(character);
    private readonly StatusEffectsController _statusEffectsController = new(manager, character);

    public void Dispose()
    {
        _statusEffectsController.Dispose();
        _mobStealthStateChecker.Dispose();
        _coldStateChecker.Dispose();
    }
}
