/*
 * Decides whether a client's message may be used at all, by the length of its texts, the size of
 * its lists and the range of its numbers. PresenceServer asks IsSensible about each message before
 * it acts on it, also before login. The limits keep a packed appearance below LargestAppearance,
 * from which the server works out how much may wait for one client.
 */
using Murvel.Server.Core;
using Murvel.Shared.Network.Presence;

namespace Murvel.Server.Company;

/// <summary>What the server passes on to other players. They show what they are told.</summary>
public static class PresenceRules
{
    /// <summary>Bytes, more than an appearance can have within these rules.</summary>
    public const int LargestAppearance = 12 * 1024;

    // Characters.
    private const int LongestName = 64;
    private const int LongestId = 64;
    private const int LongestSpeech = 500;

    /// <summary>
    /// Counts the entries; each is held to LongestId as well.
    /// </summary>
    private const int MostBodyparts = 32;
    private const int MostAchievements = 16;

    /// <summary>Metres from the middle of a location, far more than any has.</summary>
    private const float FarthestPlace = 10_000;

    /// <summary>
    /// Missing names, skins, pets and lists pass, but a missing position or speech doesn't. For a
    /// missing list the call to TrueForAll yields null, and null != false is true. An achievement
    /// that is null or has no id fails. Types without a case pass.
    /// </summary>
    public static bool IsSensible(object message) => message switch
    {
        ComRequestLogin login => IsName(login.Name) && IsName(login.Clan) && IsRoom(login.LocationId) && Fits(login.Skin) && Fits(login.Pet)
            && login.Achievements is null or { Count: <= MostAchievements } && login.Achievements?.TrueForAll(one => one is { AchievementId: { } id } && IsId(id)) != false,
        ComRequestSpawn spawn => IsPlace(spawn.Position) && float.IsFinite(spawn.Rotation),
        ComMove move => IsPlace(move.Position) && float.IsFinite(move.Rotation) && float.IsFinite(move.Speed),
        ComUserInfo info => IsName(info.Name) && IsName(info.Clan),
        ComSpeak speak => speak.Replica is { Length: <= LongestSpeech },
        ComEquipChanged equip => Fits(equip.Skin),
        ComPetChanged pet => Fits(pet.Pet),
        _ => true,
    };

    /// <summary>
    /// Each axis is checked by itself: 10,000 on all three passes, 10,001 on one fails.
    /// </summary>
    private static bool IsPlace(V3? place) => place is not null && IsNear(place.X) && IsNear(place.Y) && IsNear(place.Z);

    /// <summary>False for what is no number, too.</summary>
    private static bool IsNear(float coordinate) => Math.Abs(coordinate) <= FarthestPlace;

    /// <summary>
    /// 64 characters pass, 65 don't.
    /// </summary>
    private static bool IsName(string? text) => text is null or { Length: <= LongestName };

    /// <summary>
    /// Shares the limit of account names rather than having one of its own.
    /// </summary>
    private static bool IsRoom(string? text) => text is null or { Length: <= AccountStore.LongestName };

    private static bool IsId(string? text) => text is null or { Length: <= LongestId };

    private static bool Fits(PetCharacter? pet) => pet is null || (IsId(pet.AvatarId) && IsName(pet.Name));

    /// <summary>
    /// IsId lets null pass, so the body parts need their own check for null: a missing list fits, a
    /// missing entry in it doesn't.
    /// </summary>
    private static bool Fits(SkinCharacter? skin) => skin is null
        || (IsId(skin.Weapon) && IsId(skin.Satellite) && skin.Bodyparts is null or { Count: <= MostBodyparts }
            && skin.Bodyparts?.TrueForAll(part => part is not null && IsId(part)) != false);
}
