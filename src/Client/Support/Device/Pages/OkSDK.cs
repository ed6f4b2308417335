/*
 * Wraps the page's calls and sorts its answers, which come to OnAnswer by name. Init has to be
 * answered by "InitComplete" before its callback runs; results of other calls arrive as
 * "API_callback" and are passed on through OnApiCallback. The user's data isn't kept here but read
 * from the page at each access.
 */
using Murvel.Client.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Client.Support;

/// <summary>Signs in, sells and shows adverts by way of one social network's page.</summary>
public sealed class OkSDK
{
    private readonly GameManager _manager;
    private readonly IPageSdk _page;
    private Action? _onInitComplete;

    public OkSDK(GameManager manager, IPageSdk page)
    {
        (_manager, _page) = (manager, page);
        page.SetReceiver(OnAnswer);
    }

    /// <summary>With the method that was called, its result, and what else the page tells.</summary>
    public event Action<string, string, string>? OnApiCallback;

    public string UserId => _page.Read("OkGetUserId");

    public string UserName => _page.Read("OkGetUserName");

    public string UserAuthKey => _page.Read("OkGetUserAuthKey");

    public void Init(Action onComplete)
    {
        // Callbacks add up: after two calls of Init, the first "InitComplete" runs both.
        _onInitComplete += onComplete;
        _page.Call("OkInit");
    }

    public void OkPurchase(string productId, string orderId, string name, string description, string price) =>
        _page.Call("OkPurchase", productId, orderId, name, description, price);

    public void OkLoadRewardedAd() => _page.Call("OkLoadRewardedAd");

    public void OkShowRewardedAd() => _page.Call("OkShowRewardedAd");

    public void OkShowInterstitialAd() => _page.Call("OkShowInterstitialAd");

    private void OnAnswer(string function, string json) => _manager.DispatchToMainThreadIfNeeded(() =>
    {
        if (function == "InitComplete")
        {
            // Taken out before the call, so that a second "InitComplete" doesn't run it again and
            // a callback may call Init itself.
            var onComplete = _onInitComplete;
            _onInitComplete = null;
            onComplete?.Invoke();
        }
        else if (function == "API_callback")
        {
            // The JSON text is read for this answer alone; that of "InitComplete" is ignored.
            var answer = JSONUtil.ReadJsonText(json);
            OnApiCallback?.Invoke(answer.Text("method"), answer.Text("result"), answer.Text("data"));
        }
    });
}
