/*
 * Turns the local player's state into the objects sent at login and on a change of equipment, and
 * maps emotion names to the single bytes that travel in their place. ByteToEmotion is built from
 * EmotionToByte, and that from the array. Static initializers run in textual order, so these three
 * must stay in this sequence.
 */
using Murvel.Client.Characters;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Network.Presence;

namespace Murvel.Client.Company;

/// <summary>Describes the player as other players are told.</summary>
public static class MultiplayerDataHelper
{
    /// <summary>
    /// The position of a name is its byte: surrender is 0, greet 1 and pet_sad 8. The receiver
    /// turns the byte back with its own list, so reordering or inserting names would change what a
    /// client with another list shows. A name must not occur twice, or building the dictionary
    /// throws.
    /// </summary>
    private static readonly string[] Emotions =
        ["surrender", "greet", "rude", "speech", "dance", "rejoice_of_pet", "pet_rejoice", "sad_of_pet", "pet_sad"];

    public static IReadOnlyDictionary<string, byte> EmotionToByte { get; } =
        Emotions.Index().ToDictionary(static emotion => emotion.Item, static emotion => (byte)emotion.Index);

    public static IReadOnlyDictionary<byte, string> ByteToEmotion { get; } =
        EmotionToByte.ToDictionary(static emotion => emotion.Value, static emotion => emotion.Key);

    /// <summary>
    /// Body parts come from the view and the rest from its model, so there is no skin before a view
    /// exists; Login sends null in that case.
    /// </summary>
    public static SkinCharacter GetSkin(CharacterModelView modelView)
    {
        var character = modelView.Model;
        return new SkinCharacter
        {
            Gender = (byte)character.Customization.Gender,
            SkinColor = character.Customization.SkinColor,
            HairColor = character.Customization.HairColor,
            Bodyparts = modelView.Bodyparts.ConvertAll(static part => part.Id),
            Weapon = character.Weapon.Stack?.Id,
            Satellite = GetSatelliteId(character),
        };
    }

    /// <summary>None without one that works.</summary>
    public static string? GetSatelliteId(CharacterModel character) =>
        character.EquipCells.SatelliteCell?.Stack is DurabilityInventoryStack { NormalizedDurability: > 0 } stack
            && stack.GetDescription().SatellitePrefabPath is { Length: > 0 }
            ? stack.Id
            : null;

    /// <summary>None while no pet is out.</summary>
    public static PetCharacter? GetPet(Player player) => player.Pets.Pets.SpawnedPet is { } pet
        ? new PetCharacter { AvatarId = pet.AvatarDescription.Id, IsWounded = pet.IsWounded, Name = pet.Name }
        : null;

    /// <summary>None if the player shows none.</summary>
    public static List<AchievementDto>? GetAchievement(Player player)
    {
        var shared = player.AchievementsSystem.SharedAchievements.Get();
        // CreateCharacter in turn reads a missing list as an empty one.
        return shared.Count == 0
            ? null
            : [.. shared.Select(static one => new AchievementDto { AchievementId = one.Description.Id, Stage = one.GetCurrentStageIndex() })];
    }
}
