/*
 * Builds a title from two optional parts, rarity and role. HasTitle looks at the untranslated
 * terms, while GetLocalizedTitle translates both and joins them.
 */
using Murvel.Client.Core;
using Murvel.Model.Characters;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>A creature's title: its rarity, unless that is plain, and its role.</summary>
public static class AvatarTitleHelper
{
    public static bool HasTitle(CharacterModel? character) =>
        character is not null && (HasRoleTitle(character) || GetBaseTitleTerm(character).Length > 0);

    public static bool HasRoleTitle(CharacterModel character) => character.AvatarRole is { Title.Length: > 0 };

    /// <summary>
    /// Only a common creature that isn't shiny goes without a term; a shiny common one still gets
    /// its title.
    /// </summary>
    public static string GetBaseTitleTerm(CharacterModel character) =>
        character is { AvatarView.Rarity: Rarity.Common, Customization.IsShiny: false }
            ? ""
            : character.AvatarView.GetAvatarRarityTitleTerm(character.Customization.Shiny);

    public static string GetLocalizedTitle(CharacterModel? character)
    {
        if (character is null)
            return "";
        var (rarity, role) = (GetBaseTitleTerm(character).ToLocalized(), Translator.GetTranslation(character.AvatarRole?.Title));
        // The space is added only between two parts: "Rare" and "Guard" give "Rare Guard", while
        // either one alone stays as it is.
        return rarity.Length > 0 && role.Length > 0 ? $"{rarity} {role}" : rarity + role;
    }
}
