/*
 * Puts a time limit on the questions to one billing client. QueryProductDetails opens the
 * connection, asks, parses the answer, hands over the list and closes the connection. Its failures
 * arrive as an empty list and not as null.
 */
using Murvel.Client.Core;

namespace Murvel.Client.Shop;

/// <summary>Gives every question to the billing service an answer, on the main thread: a store can't start without one.</summary>
public sealed class BillingClientWrapper(GameManager manager, IBillingClient client)
{
    /// <summary>Seconds.</summary>
    private const float AnswerTime = 10;

    /// <param name="onConnected">Is told whether the service can be used.</param>
    public void StartConnection(Action<bool> onConnected)
    {
        // Passed as the code when no answer comes in time. Only 0 counts as connected, so silence
        // reads as a refusal. Closing the connection is left to the caller.
        const int silent = -1;
        client.StartConnection(manager.TakeAnswer<int>(code => onConnected(code == 0), silent, AnswerTime));
    }

    public void QueryProductDetails(IReadOnlyList<string> productIds, Action<IReadOnlyList<ProductDetailsData>?> onResult) => StartConnection(isConnected =>
    {
        if (isConnected)
            client.QueryProductDetails(productIds, manager.TakeAnswer<IEnumerable<ProductDetailsData>?>(Read, silence: null, AnswerTime));
        else
            End([]);

        void Read(IEnumerable<ProductDetailsData>? details)
        {
            if (details is null)
            {
                BrkStoreLogger.LogError("ProductDetailsListener: productDetailsList is null");
                End([]);
                return;
            }

            var products = ProductDetailsParser.ParseProductDetailsList(details);
            BrkStoreLogger.LogTelemetry($"ProductDetailsListener: Retrieved {products.Count} product details");
            End(products);
        }

        // Each outcome, from a refused connection to a parsed list, has to pass through here,
        // because this is where the connection is closed.
        void End(IReadOnlyList<ProductDetailsData> products)
        {
            onResult(products);
            client.EndConnection();
        }
    });
}
