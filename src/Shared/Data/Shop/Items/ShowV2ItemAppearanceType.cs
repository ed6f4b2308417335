namespace Murvel.Shared.Data.Shop.Items;

public enum ShowV2ItemAppearanceType
{
    Default = 0,
    Big = 1,
}
