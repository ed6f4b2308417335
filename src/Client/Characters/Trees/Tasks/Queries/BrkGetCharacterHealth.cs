using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Stores a character's health, its maximum, and the share from 0 to 1.</summary>
public sealed class BrkGetCharacterHealth : OwnerAction
{
    public SharedDouble outAmount = new();
    public SharedDouble outMaximum = new();
    public SharedDouble outPercent = new();

    protected override void Apply(CharacterModel character)
    {
        var health = character.Stats.Health;
        (outAmount.Value, outMaximum.Value, outPercent.Value) = (health.Amount, health.Maximum, (float)health.Amount / health.Maximum);
    }
}
