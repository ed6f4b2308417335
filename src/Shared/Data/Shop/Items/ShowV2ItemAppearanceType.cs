/*
 * Saved as a number through ShopV2ItemData.AppearanceType, so renumbering changes how existing
 * records read.
 */
namespace Murvel.Shared.Data;

public enum ShowV2ItemAppearanceType
{
    Default = 0,
    Big = 1,
}
