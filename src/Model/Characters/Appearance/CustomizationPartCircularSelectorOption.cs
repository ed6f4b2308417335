namespace Murvel.Model.Characters;

/// <summary>A body part as an option of the appearance window.</summary>
public sealed class CustomizationPartCircularSelectorOption(CustomizationPartDescription description) : CircularSelectorOption
{
    public CustomizationPartDescription Description { get; } = description;
}
