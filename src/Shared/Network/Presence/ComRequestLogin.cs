using MessagePack;

namespace Murvel.Shared.Network.Presence;

/// <summary>Logs the player in to the presence server of a location; answered by <see cref="ComAnswerLogin"/>.</summary>
[MessagePackObject]
public sealed class ComRequestLogin : BaseCommand
{
    [Key(0)] public string? Uid;
    [Key(1)] public string? Auth;
    [Key(2)] public string? Name;
    [Key(3)] public SkinCharacter? Skin;
    [Key(4)] public bool IsVip;
    [Key(5)] public string? LocationId;
    [Key(6)] public string? Clan;
    [Key(7)] public int ClanDivision;
    [Key(8)] public PetCharacter? Pet;
    [Key(10)] public List<AchievementDto>? Achievements;
}
