/*
 * Wraps the page's calls and hands its answers on by their names. Init sends "VkInit", and
 * "OnInitComplete" brings the user's data, which is empty until then. Purchases and adverts are
 * answered later through the events, so subscribe before calling. OnAnswer does its work by way of
 * DispatchToMainThreadIfNeeded.
 */
using Murvel.Client.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>The same for another social network, which answers each call by its name.</summary>
public sealed class VkSDK
{
    private readonly GameManager _manager;
    private readonly IPageSdk _page;
    private Action? _onInitComplete;

    public VkSDK(GameManager manager, IPageSdk page)
    {
        (_manager, _page) = (manager, page);
        page.SetReceiver(OnAnswer);
    }

    /// <summary>With the product and the order.</summary>
    public event Action<string, string>? OnPurchaseCompleteCallback;

    /// <summary>With the product and the error.</summary>
    public event Action<string, string>? OnPurchaseErrorCallback;

    /// <summary>Of a call about adverts, such as "OnShowRewardedAd", and whether it went well.</summary>
    public event Action<string, bool>? OnAdCallback;

    public string UserId { get; private set; } = string.Empty;

    public string UserName { get; private set; } = string.Empty;

    public string UserAuthData { get; private set; } = string.Empty;

    public void Init(Action onComplete)
    {
        // Callbacks of several calls add up, and the first "OnInitComplete" runs them all.
        _onInitComplete += onComplete;
        _page.Call("VkInit");
    }

    public void VkPurchase(string productId) => _page.Call("VkPurchase", productId);

    public void VkLoadRewardedAd() => _page.Call("VkLoadRewardedAd");

    public void VkShowRewardedAd() => _page.Call("VkShowRewardedAd");

    public void VkLoadInterstitialAd() => _page.Call("VkLoadInterstitialAd");

    public void VkShowInterstitialAd() => _page.Call("VkShowInterstitialAd");

    private void OnAnswer(string function, string json) => _manager.DispatchToMainThreadIfNeeded(() =>
    {
        // Read before the name is looked at, so the text goes through the JSON reader for names
        // without a case, too. Such answers then have no effect.
        var answer = JSONUtil.ReadJsonText(json);
        switch (function)
        {
            case "OnInitComplete":
                (UserId, UserName, UserAuthData) = (answer.Text("vk_user_id"), answer.Text("vk_user_name"), answer.Text("vk_auth_data"));
                // The user's properties are already filled, so the callback can read them. The
                // field is emptied before the call, so that a repeated answer doesn't run the
                // callback again.
                var onComplete = _onInitComplete;
                _onInitComplete = null;
                onComplete?.Invoke();
                break;
            case "OnPurchaseComplete":
                OnPurchaseCompleteCallback?.Invoke(answer.Text("productId"), answer.Text("orderId"));
                break;
            case "OnPurchaseError":
                // The second text is the error here, where a completed purchase gives the order.
                OnPurchaseErrorCallback?.Invoke(answer.Text("productId"), answer.Text("error"));
                break;
            case "OnLoadRewardedAd" or "OnShowRewardedAd" or "OnLoadInterstitialAd" or "OnShowInterstitialAd":
                // Four answers share one event; the name goes along, so that a subscriber can tell
                // loading from showing and rewarded adverts from interstitial ones.
                OnAdCallback?.Invoke(function, answer.GetBool("result"));
                break;
        }
    });
}
