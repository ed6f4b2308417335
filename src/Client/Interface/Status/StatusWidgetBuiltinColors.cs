/*
 * Holds the fixed colours of bars, perks and work icons, and picks among them by rarity, shop
 * origin or upgrade. StatusWidget.GetColorForHealthValue takes its three health colours from here.
 */
using Murvel.Platform.Rendering;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>The colours of the parts of a <see cref="StatusWidget"/>.</summary>
public static class StatusWidgetBuiltinColors
{
    /// <summary>
    /// The colours are parsed when the class is initialised, so a malformed string here would make
    /// every use of the class fail, not only that of its own field.
    /// </summary>
    public static readonly Color WorkStatusWarningColor = Color.Parse("#FFB23D");
    public static readonly Color PetHungerBarCritColor = Color.Parse("#FF4F59");
    public static readonly Color PetHungerBarNormalColor = Color.Parse("#F7C74F");
    public static readonly Color HealthBarValueNormColor = Color.Parse("#85EB47");
    public static readonly Color HealthBarValueDamagedColor = Color.Parse("#FFDE33");
    public static readonly Color HealthBarValueCriticalColor = Color.Parse("#FF4F59");
    public static readonly Color PetAttacksGoodColor = Color.Parse("#7FD7A2");
    public static readonly Color PetPowerGoodColor = Color.Parse("#94FFCC");

    private static readonly Color PerkBackground = Color.Parse("#25334A");
    private static readonly Color PerkBackgroundFromShop = Color.Parse("#3D4B5E");
    private static readonly Color PerkBackgroundPremium = Color.Parse("#DB6A00");
    private static readonly Color FromShop = Color.Parse("#EBE5D8");
    private static readonly Color WorkUpgrade = Color.Parse("#85EB47");

    /// <summary>
    /// Premium outranks the shop: a premium perk from the shop still gets the premium ground.
    /// </summary>
    public static Color GetPerkBackgroundColor(Rarity rarity, bool isFromShop) =>
        rarity == Rarity.Premium ? PerkBackgroundPremium : isFromShop ? PerkBackgroundFromShop : PerkBackground;

    public static Color GetPerkIconColor(bool isFromShop) => isFromShop ? FromShop : Color.White;

    /// <summary>
    /// The shop outranks an upgrade: with both flags set the result is FromShop, and WorkUpgrade
    /// shows only outside the shop.
    /// </summary>
    public static Color GetWorkColor(bool isUpgrade, bool isFromShop) => isFromShop ? FromShop : isUpgrade ? WorkUpgrade : Color.White;
}
