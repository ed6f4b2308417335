using Murvel.Model.Pets;

namespace Murvel.Model.Interface;

/// <summary>One of the player's pets.</summary>
public sealed record PetTooltipModel(PetModel PetModel) : ITooltipModel
{
    public string Type => "pet";

    public bool HideOnDeselect => false;
}
