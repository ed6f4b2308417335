/*
 * Turns the numbers of a clan's icon into sprites and colours. Of looks each number up in the
 * customization lists through Choose, and the emblem's number serves for its sprite, preview and
 * outline alike.
 */
using Murvel.Client.Core;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Platform.Rendering;
using Murvel.Platform.Textures;
using Murvel.Shared.Data;
using Murvel.Shared.Network.Clans;
using ClanIconData = Murvel.Shared.Data.ClanIconData;

namespace Murvel.Client.Company;

/// <summary>
/// What the numbers of a clan's icon stand for. A build with fewer choices than the clan's own shows the last that it has.
/// </summary>
public sealed record ClanLook(string? Flag, Color FlagColor, string? Emblem, string? EmblemPreview, string? EmblemOutline, Color EmblemColor)
{
    public static ClanLook Of(GameManager manager, ClanIconData icon)
    {
        var parts = manager.RunningWorld.References.ClanSystemDescription.Customization;
        var colors = manager.ClanManager.ClanCustomizationContainer;
        return new ClanLook(
            Choose(parts.Flags, icon.FlagId)?.Sprite,
            ChooseColor(colors?.FlagColors, icon.FlagColorId),
            Choose(parts.Emblems, icon.EmblemId)?.Sprite,
            Choose(parts.EmblemPreviewSprites, icon.EmblemId),
            Choose(parts.EmblemOutlineSprites, icon.EmblemId),
            ChooseColor(colors?.EmblemColors, icon.EmblemColorId));
    }

    /// <summary>
    /// Without colours, as when the container is missing, the result is white rather than the
    /// type's default value.
    /// </summary>
    private static Color ChooseColor(List<Color>? colors, int id) => colors is { Count: > 0 } ? Choose(colors, id) : Color.White;

    /// <summary>
    /// Of 5 options, number 7 gives index 4 and -1 gives 0. The empty list is handled first, as
    /// Clamp throws when its upper limit, here -1, is below 0.
    /// </summary>
    private static T? Choose<T>(IReadOnlyList<T> options, int id) => options.Count == 0 ? default : options[Math.Clamp(id, 0, options.Count - 1)];
}
