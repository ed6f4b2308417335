using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Client.Characters;

/// <summary>Advances the status effects of a character at the pace of a metronome.</summary>
public sealed class CharacterStatusEffectMetronomeItem(CharacterModel character) : MetronomeItem
{
    public override void Tick(double period) => character.StatusEffects.Update(period);
}
