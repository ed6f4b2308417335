/*
 * Names the two genders and maps each to its icon, with an empty string for undefined values.
 */
namespace Murvel.Model.Characters;

public enum Gender
{
    Male,
    Female,
}

public static class GenderExtensions
{
    public static string GetIcon(this Gender gender) => gender switch
    {
        Gender.Male => "UI_main01/IconGenderMale",
        Gender.Female => "UI_main01/IconGenderFemale",
        _ => string.Empty,
    };
}
