using Murvel.Model.Pets;
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>The look of one character.</summary>
public sealed class CustomizationModel(CustomizationData data, CustomizationDescription description)
{
    private List<CustomizationPartDescription> _bodyparts = data.Bodyparts.ConvertAll(id => description.Parts[id]);

    /// <summary>A new look was applied.</summary>
    public event Action? OnChange;

    public Gender Gender => (Gender)data.Gender;

    public int SkinColor => data.SkinColor;

    public int HairColor => data.HairColor;

    public int Shiny => data.Shiny;

    public bool IsShiny => Shiny > 0;

    public bool IsPremium => data.IsPremium;

    public IReadOnlyList<CustomizationPartDescription> Bodyparts => _bodyparts;

    /// <summary>Clears all but the premium flag, without an event.</summary>
    public void Reset()
    {
        Store(Gender.Male, 0, 0, []);
        data.Shiny = 0;
    }

    /// <summary>
    /// The part to show at a position: the character's own, else that of its avatar. The saved gender counts unless one is given.
    /// </summary>
    public CustomizationPartDescription? GetCurrentBodypartWithDefault(
        CustomizationPositionDescription position, AvatarViewDescription? avatarView, Gender? gender = null) =>
        _bodyparts.Concat(avatarView?.Customization?.DefaultBodyparts ?? [])
            .FirstOrDefault(part => part.CheckBodypart(position, gender ?? Gender));

    public void SetShiny(int level) => data.Shiny = level;

    public void SetPremium() => data.IsPremium = true;

    public bool CheckV2Differs(Gender gender, int skinColor, int hairColor, IReadOnlyList<CustomizationPartDescription> bodyparts) =>
        Differs(gender, skinColor, hairColor, bodyparts.Select(part => part.Id));

    public void ApplyV2(Gender gender, int skinColor, int hairColor, IReadOnlyList<CustomizationPartDescription> bodyparts)
    {
        if (!CheckV2Differs(gender, skinColor, hairColor, bodyparts))
            return;

        Store(gender, skinColor, hairColor, bodyparts);
        OnChange?.Invoke();
    }

    /// <summary>Compares with a copy of the saved record that was taken before editing; the premium flag doesn't count.</summary>
    public bool HasChanges(CustomizationData before) =>
        before.Shiny != Shiny || Differs((Gender)before.Gender, before.SkinColor, before.HairColor, before.Bodyparts);

    private bool Differs(Gender gender, int skinColor, int hairColor, IEnumerable<string> bodypartIds) =>
        gender != Gender || skinColor != SkinColor || hairColor != HairColor || !bodypartIds.SequenceEqual(data.Bodyparts);

    private void Store(Gender gender, int skinColor, int hairColor, IEnumerable<CustomizationPartDescription> bodyparts)
    {
        (data.Gender, data.SkinColor, data.HairColor) = ((int)gender, skinColor, hairColor);
        _bodyparts = [.. bodyparts];
        data.Bodyparts = _bodyparts.ConvertAll(part => part.Id);
    }
}
