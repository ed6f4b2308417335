using System.Collections;
using Murvel.Client.Interface;
using Murvel.Client.Items;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;
using Murvel.Shared.Factories;

namespace Murvel.Client.Shop;

/// <summary>A short word that something has arrived. It goes by itself.</summary>
[TypeKey<DialogController>("shop_v2_purchase_received")]
public sealed class ShopV2PurchaseReceivedDialog : ModalDialogController
{
    private const float AnimationLength = 2.167f;

    [Authored] private UiAnimator _animator;
    [Authored] private Image _packIcon;
    [Authored] private Image _smallPackIcon;
    [Authored] private Text _label;

    private Action<bool>? _callback;
    private AnimationType _type;

    /// <summary>Where the picture goes: to the inbox, to the wallet, or nowhere. The clips have these names.</summary>
    public enum AnimationType
    {
        None = 0,
        Inbox = 1,
        Wallet = 2,
    }

    public void SetAnimationType(AnimationType type) => _type = type;

    public void SetPackIcon(string? iconId, bool isSmall = false)
    {
        _packIcon.ShowSprite(isSmall ? null : iconId.Or("icon/gift"));
        _smallPackIcon.ShowSprite(isSmall ? iconId.Or("icon/gift") : null);
    }

    public void SetText(string term) => _label.SetTerm(term);

    /// <param name="callback">Hears once, at the end, whether the player cut it short.</param>
    public void SetCallback(Action<bool>? callback) => _callback = callback;

    protected override void OnInit()
    {
    }

    protected override void OnShow()
    {
        _animator.Play(_type.ToString());
        Run(HideLater());
    }

    protected override void OnHide()
    {
        StopAll();

        // The picture has flown off, and the next one may have nowhere to go.
        _animator.Sample(_type.ToString(), 0);
        _type = AnimationType.None;
        RaiseCompleteCallback(isCanceledByUser: true);
    }

    private IEnumerator HideLater()
    {
        yield return Wait.Seconds(AnimationLength);
        RaiseCompleteCallback(isCanceledByUser: false);
        Hide();
    }

    private void RaiseCompleteCallback(bool isCanceledByUser)
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke(isCanceledByUser);
    }
}
