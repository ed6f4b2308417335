namespace Murvel.Client.Interface;

/// <summary>What of a person is dyed in a colour of its own.</summary>
public enum DyedPart
{
    Skin,
    Hair,
}
