namespace Murvel.Model.Shop;

/// <summary>The colour of a pack's discount sticker.</summary>
public enum DiscountStickerColor
{
    None,
    Blue,
    Green,
    Violet,
    Yellow,
}
