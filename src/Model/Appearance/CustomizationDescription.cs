/*
 * Reads the possible looks of characters from one node, once, in the constructor. The body parts
 * and the dialog are handed this object itself while it is still being filled, so the order of the
 * assignments matters.
 */
namespace Murvel.Model.Appearance;

/// <summary>The looks that a character can have.</summary>
public sealed class CustomizationDescription
{
    public CustomizationDescription(RawNode node, References references)
    {
        CustomizationPositions = node.GetNode("customization_positions")
            .ToDescriptions((id, position) => new CustomizationPositionDescription(id, position, references));
        Parts = node.GetNode("bodyparts").ToDescriptions((id, part) => new CustomizationPartDescription(id, part, this));
        SkinColorsCount = node.GetInt("skin_colors_count");
        HairColorsCount = node.GetInt("hair_colors_count");
        // Comes last, so that the dialog's constructor finds the positions, parts and colour
        // counts already set.
        Dialog = new CustomizationDialogDescription(this);
        // Awaits PetPresetDescription: SelectedPetPreset, DemoEquip and CacheDependencies (rules has them parked).
    }

    public Descriptions<CustomizationPositionDescription> CustomizationPositions { get; }

    public Descriptions<CustomizationPartDescription> Parts { get; }

    public int SkinColorsCount { get; }

    public int HairColorsCount { get; }

    public CustomizationDialogDescription Dialog { get; }
}
