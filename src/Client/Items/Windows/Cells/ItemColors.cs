/*
 * Gives one palette to comparisons and rarities. Comparison colours are fixed here, while rarities
 * are looked up by name in the stage's theme and so follow it.
 */
using Murvel.Model.Interface;
using Murvel.Platform.Rendering;
using Murvel.Platform.Stages;
using Murvel.Shared.Data;

namespace Murvel.Client.Items;

/// <summary>The colours that mean something wherever items are shown.</summary>
public static class ItemColors
{
    public static readonly Color Better = Color.Parse("#8fdc8a");
    public static readonly Color Same = Color.Parse("#f7eddd");
    public static readonly Color Worse = Color.Parse("#f2796b");
    public static readonly Color Special = Color.Parse("#d3c4ae");
    public static readonly Color VerySpecial = Color.Parse("#f0c274");

    /// <summary>
    /// Whatever is neither Higher nor Same counts as worse.
    /// </summary>
    public static Color Of(TooltipPropertyRelation relation) => relation switch
    {
        TooltipPropertyRelation.Higher => Better,
        TooltipPropertyRelation.Same => Same,
        _ => Worse,
    };

    /// <summary>
    /// Mythic and Quest share one theme colour. A rarity without a line of its own, such as
    /// Unknown, gets "line", which CellRarityController makes fully transparent.
    /// </summary>
    public static Color Of(Rarity rarity, Stage stage) => stage.Ui.Theme.Color(rarity switch
    {
        Rarity.Common => "common",
        Rarity.Uncommon => "uncommon",
        Rarity.Rare => "rare",
        Rarity.Epic => "epic",
        Rarity.Mythic or Rarity.Quest => "legendary",
        Rarity.Premium => "fire",
        _ => "line",
    });
}
