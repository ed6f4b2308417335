using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>A player's look or equipment changed.</summary>
[MessagePackObject]
public sealed class ComEquipChanged : BaseCommand
{
    [Key(0)] public int UidHash;
    [Key(1)] public SkinCharacter? Skin;
}
