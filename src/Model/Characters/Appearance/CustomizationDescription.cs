/*
 * Reads the body positions, the parts and the colour counts from the design data, and builds the
 * dialog's lists from them. Loading has two stages: the constructor keeps only the id of the
 * selected pet preset, and CacheDependencies looks it up later, so SelectedPetPreset is null until
 * then.
 */
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>The looks that a character can have.</summary>
public sealed class CustomizationDescription
{
    private readonly string _selectedPetPresetId;

    public CustomizationDescription(RawNode node, References references)
    {
        // The order matters: each part looks up its position in CustomizationPositions, and the
        // dialog reads both positions and parts, so each has to be set before the next is built.
        CustomizationPositions = node.GetNode("customization_positions")
            .ToDescriptions((id, position) => new CustomizationPositionDescription(id, position, references));
        Parts = node.GetNode("bodyparts").ToDescriptions((id, part) => new CustomizationPartDescription(id, part, this));
        SkinColorsCount = node.GetInt("skin_colors_count");
        HairColorsCount = node.GetInt("hair_colors_count");
        Dialog = new CustomizationDialogDescription(this);
        _selectedPetPresetId = node.GetString("selected_pet_preset_id");
        DemoEquip = node.ContainsKey("demo_equip") ? new DemoEquipDescription(node.GetNode("demo_equip")) : null;
    }

    public Descriptions<CustomizationPositionDescription> CustomizationPositions { get; }

    public Descriptions<CustomizationPartDescription> Parts { get; }

    public int SkinColorsCount { get; }

    public int HairColorsCount { get; }

    public CustomizationDialogDescription Dialog { get; }

    public DemoEquipDescription? DemoEquip { get; }

    public PetPresetDescription? SelectedPetPreset { get; private set; }

    public void CacheDependencies(References references)
    {
        SelectedPetPreset = _selectedPetPresetId.Length > 0 ? references.PetsPresets[_selectedPetPresetId] : null;
        DemoEquip?.CacheDependencies(references);
    }
}
