using Murvel.Server.Core;
using Murvel.Shared.Network.Presence;

namespace Murvel.Server.Company;

/// <summary>A player in a location, as the others there see them.</summary>
public sealed class PresencePlayer(MessageSocket socket, int id, ComRequestLogin login, Account account)
{
    private byte[]? _appearanceFrame;

    public MessageSocket Socket { get; } = socket;

    public int Id { get; } = id;

    public string Uid { get; } = account.Uid;

    /// <summary>The location, with the clan whose grounds it is.</summary>
    public string Room { get; } = login.LocationId ?? string.Empty;

    public bool IsSpawned { get; private set; }

    public ComAnswerSpawn Appearance { get; } = new()
    {
        UidHash = id,
        Name = login.Name,
        Skin = login.Skin,
        IsVip = login.IsVip,
        Clan = login.Clan,
        ClanDivision = login.ClanDivision,
        Pet = login.Pet,
        Achievements = login.Achievements,
        PublicUid = account.PublicUid,
    };

    /// <summary>The appearance as it is sent, the same bytes to everybody until it changes.</summary>
    public byte[] PackAppearance() => _appearanceFrame ??= Socket.Pack(Appearance);

    public void Spawn(ComRequestSpawn place)
    {
        (Appearance.Position, Appearance.Rotation) = (place.Position, place.Rotation);
        IsSpawned = true;
    }

    /// <summary>Takes a message of the player over into the appearance; true if the others should receive it.</summary>
    public bool Apply(object message)
    {
        _appearanceFrame = null;

        // The id in a message is what the sender claims; the connection tells who it is.
        switch (message)
        {
            case ComMove move:
                move.UidHash = Id;
                (Appearance.Position, Appearance.Rotation) = (move.Position, move.Rotation);
                return true;
            case ComUserInfo info:
                info.UidHash = Id;
                (Appearance.Name, Appearance.Clan, Appearance.ClanDivision) = (info.Name, info.Clan, info.ClanDivision);
                return true;
            case ComStealthChanged stealth:
                stealth.UidHash = Id;
                Appearance.Stealth = stealth.Active;
                return true;
            case ComDrunkChanged drunk:
                drunk.UidHash = Id;
                (Appearance.Drunk, Appearance.Knockdown) = (drunk.Active, drunk.Knockdown);
                return true;
            case ComEquipChanged equip:
                equip.UidHash = Id;
                Appearance.Skin = equip.Skin;
                return true;
            case ComPetChanged pet:
                pet.UidHash = Id;
                Appearance.Pet = pet.Pet;
                return true;
            case ComSpeak speak:
                speak.UidHash = Id;
                return true;
            case ComEmotion emotion:
                emotion.UidHash = Id;
                return true;
            case ComWeaponAttack attack:
                attack.UidHash = Id;
                return true;
            default:
                return false;
        }
    }
}
