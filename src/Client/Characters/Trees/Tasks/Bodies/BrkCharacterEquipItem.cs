using Murvel.Model.Characters;
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Lets a character put on one of its items.</summary>
public sealed class BrkCharacterEquipItem : OwnerAction
{
    public SharedString itemId = new();

    protected override void Apply(CharacterModel character) => character.EquipItem(itemId.Text());
}
