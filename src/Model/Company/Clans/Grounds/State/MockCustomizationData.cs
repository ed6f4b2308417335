/*
 * Stores a defender's look as six numbers and copies them between JSON and the clan message. No
 * value is checked against a range, so whatever comes in goes out again.
 */
using Murvel.Shared.Network.Clans.Building;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>The look of a defender.</summary>
public sealed class MockCustomizationData
{
    public MockCustomizationData()
    {
    }

    public MockCustomizationData(RawNode json)
    {
        (Gender, Hair, Face, Beard) = (json.GetInt("gender"), json.GetInt("hair"), json.GetInt("face"), json.GetInt("beard"));
        (SkinColor, HairColor) = (json.GetInt("skin_color"), json.GetInt("hair_color"));
    }

    /// <summary>
    /// Both tuples must keep the same order: all six are integers, so the compiler wouldn't notice
    /// if, say, SkinColor and HairColor changed places on one side.
    /// </summary>
    public MockCustomizationData(CustomizationData data) => (Gender, Hair, Face, Beard, SkinColor, HairColor) =
        (data.Gender, data.Hair, data.Face, data.Beard, data.SkinColor, data.HairColor);

    public int Gender { get; set; }

    public int Hair { get; set; }

    public int Face { get; set; }

    public int Beard { get; set; }

    public int SkinColor { get; set; }

    public int HairColor { get; set; }

    public RawNode ToJson() => new()
    {
        ["gender"] = Gender,
        ["hair"] = Hair,
        ["face"] = Face,
        ["beard"] = Beard,
        ["skin_color"] = SkinColor,
        ["hair_color"] = HairColor,
    };

    public CustomizationData ToData() =>
        new() { Gender = Gender, Hair = Hair, Face = Face, Beard = Beard, SkinColor = SkinColor, HairColor = HairColor };
}
