using Murvel.Model.Characters;

namespace Murvel.Model.Pets;

/// <summary>Everything about a pet that is about to be made.</summary>
public sealed class PetCreationArgs
{
    public required ProtoPetDescription protoPet;
    public required PetSkinDescription petSkin;
    public PetPresetDescription? petPreset;

    /// <summary>Percent above its kind, as is <see cref="strengthFluct"/>.</summary>
    public int healthFluct;

    public int strengthFluct;
    public int level;
    public int rank;
    public Gender gender;
    public string name = "";
    public bool favorite;
    public int sort;
    public int shiny;
    public bool fromIncubator;

    /// <summary>Role, rank and level of a caught creature: they decide the player's experience for it.</summary>
    public AvatarRoleDescription? sourceAvatarRole;

    public int sourceRank;
    public int sourceLevel;
    public bool isPremium;
}
