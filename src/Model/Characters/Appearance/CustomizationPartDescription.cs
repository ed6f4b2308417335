/*
 * Holds one body part from the design data. Its position is resolved at once, so the
 * customization's positions have to be loaded before its parts. CheckBodypart tells whether the
 * part fits a position and a gender.
 */
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Characters;

/// <summary>One face, hairstyle or beard.</summary>
public sealed class CustomizationPartDescription : Description
{
    public CustomizationPartDescription(string id, RawNode node, CustomizationDescription customization)
        : base(id)
    {
        Position = customization.CustomizationPositions[node.GetString("position")];
        AnyGender = node.GetBool("any_gender");
        Gender = AnyGender ? Gender.Male : node.GetEnum<Gender>("gender");
        Prefab = node.GetAddress("prefab");
        Icon = node.GetAddress("icon");
        DialogOption = node.GetBool("hide_from_dialog") ? null : new CustomizationPartCircularSelectorOption(this);
    }

    public CustomizationPositionDescription Position { get; }

    public bool AnyGender { get; }

    public Gender Gender { get; }

    public string Prefab { get; }

    public string Icon { get; }

    /// <summary>Null for a part that the appearance window doesn't offer.</summary>
    public CustomizationPartCircularSelectorOption? DialogOption { get; }

    public bool CheckBodypart(CustomizationPositionDescription position, Gender? gender) => Position == position && CheckBodypart(gender);

    /// <summary>
    /// A null gender matches every part. AnyGender is tested before Gender because a part for any
    /// gender carries Male, and would otherwise be refused for Female.
    /// </summary>
    public bool CheckBodypart(Gender? gender) => gender is null || AnyGender || Gender == gender;
}
