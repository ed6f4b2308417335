using Murvel.Client.Core;

namespace Murvel.Client.Shop;

/// <summary>Learns the country of the account with which the player pays, early in the game.</summary>
public sealed class BillingCountryDetector(GameManager manager)
{
    /// <summary>In upper case; empty until it is known.</summary>
    public string CountryCode { get; private set; } = string.Empty;

    public bool IsFetched => CountryCode.Length > 0;

    /// <summary>Asks anew for as long as it isn't known.</summary>
    public void Prefetch()
    {
        if (IsFetched)
            return;

        try
        {
            if (BillingClientFactory.CreateBillingClient(manager) is not { } client)
                return;

            new BillingClientWrapper(manager, client).StartConnection(isConnected =>
            {
                if (isConnected)
                    GetBillingConfig(client);
                else
                    client.EndConnection();
            });
        }
        catch (Exception e) // An outside service may fail in any way.
        {
            manager.Stage.Log.Error("BillingCountryDetector: Prefetch failed: " + e.Message);
        }
    }

    private void GetBillingConfig(IBillingClient client)
    {
        try
        {
            client.GetBillingConfig(manager.TakeAnswer<(int Code, string? Country)>(Keep));
        }
        catch (Exception e) // As above.
        {
            manager.Stage.Log.Error("BillingCountryDetector: getBillingConfigAsync failed: " + e.Message);
            client.EndConnection();
        }

        void Keep((int Code, string? Country) config)
        {
            if (config is (0, { Length: > 0 } country))
            {
                CountryCode = country.ToUpperInvariant();
                manager.LogInfo("BillingCountryDetector: country=" + CountryCode);
            }

            client.EndConnection();
        }
    }
}
