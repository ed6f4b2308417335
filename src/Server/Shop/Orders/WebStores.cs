namespace Murvel.Server.Shop;

/// <summary>The short names of the stores in whose pages players pay.</summary>
public static class WebStores
{
    public const string Aghanim = "aghanim";
    public const string RuStore = "rustore";
    public const string Xsolla = "xsolla";
}
