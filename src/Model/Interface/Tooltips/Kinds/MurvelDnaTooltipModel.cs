using Murvel.Model.Pets;

namespace Murvel.Model.Interface;

/// <summary>How much DNA of a species the player has, and needs.</summary>
public sealed record MurvelDnaTooltipModel(PetCodexRecordDescription CodexPet) : ITooltipModel
{
    public string Type => "murvel_dna";
}
