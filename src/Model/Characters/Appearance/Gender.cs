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
        Gender.Male => "icon/gender_male",
        Gender.Female => "icon/gender_female",
        _ => string.Empty,
    };
}
