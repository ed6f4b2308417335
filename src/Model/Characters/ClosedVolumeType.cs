namespace Murvel.Model.Characters;

/// <summary>What kind of roofed place a character has entered.</summary>
public enum ClosedVolumeType
{
    Small,
    Common,
    ClanMine,
}
