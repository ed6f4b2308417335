using Murvel.Model.Characters;

namespace Murvel.Model.Company;

/// <summary>A flag or an emblem to choose.</summary>
/// <param name="id">Its place in the list, which is what a clan's icon stores.</param>
public sealed class ClanCustomizationPartCircularSelectorOption(int id, string sprite) : CircularSelectorOption
{
    public int Id { get; } = id;

    public string Sprite { get; } = sprite;
}
