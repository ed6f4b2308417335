namespace Murvel.Client.Shop;

public static class ProductDetailsParser
{
    private const string Tag = "#GOOGLE SUBSCRIPTIONS#";

    /// <summary>Reads what the billing service hands over piece by piece. Where it breaks off, what came before stays.</summary>
    public static List<ProductDetailsData> ParseProductDetailsList(IEnumerable<ProductDetailsData> list)
    {
        var products = new List<ProductDetailsData>();
        try
        {
            foreach (var product in list)
                products.Add(product);
        }
        catch (Exception e) // An outside service may fail in any way.
        {
            BrkStoreLogger.LogError($"{Tag} unable to parse product details: {e}");
        }

        return products;
    }
}
