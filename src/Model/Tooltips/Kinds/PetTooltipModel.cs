namespace Murvel.Model.Tooltips.Kinds;

/// <summary>One of the player's pets.</summary>
public sealed record PetTooltipModel(PetModel PetModel) : ITooltipModel
{
    public string Type => "pet";

    public bool HideOnDeselect => false;
}
