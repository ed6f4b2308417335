using Murvel.Client.Places;
using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>What the views of attacks and throws share.</summary>
internal static class ActionViewExtension
{
    /// <summary>The body of a character, if the scene has one.</summary>
    public static GameCharacterController? BodyOf(this BattleController battle, CharacterModel? character) =>
        character is not null && battle.TryGetCharacterController(character, out var body) && !body.IsCharacterInPetPool ? body : null;
}
