/*
 * Drives the tab button and its counter. Init wires the click, which is passed on through
 * OnSelect; between OnShow and OnHide the counter follows items that are added, removed or
 * watched. Selection and blinking are left to the caller and only reach the animator.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Shop;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Shop;

/// <summary>The shop's tab of the inbox, which counts the new deliveries. Its template is <c>inbox/Tab</c>.</summary>
public sealed class ShopV2InboxTabController : ControllerBase
{
    [Authored] private Button _button;
    [Authored] private NotifyIconController _counter;
    [Authored] private UiAnimator _animator;

    private GameManager _manager = null!;

    public event Action? OnSelect;

    private ShopV2Inbox Inbox => _manager.RunningPlayer.ShopInbox;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Listen(_button, nameof(Button.Clicked), () => OnSelect?.Invoke());
    }

    /// <summary>
    /// Ends the listener that Init added to the button; those of the counter are ended by OnHide.
    /// </summary>
    public void Dispose() => EndListening();

    public void OnShow()
    {
        // Makes OnShow repeatable: without it a second call would add the three listeners again.
        EndListeningWhileShown();
        ListenWhileShown(Inbox, nameof(Inbox.ItemAdded), UpdateCounter);
        ListenWhileShown(Inbox, nameof(Inbox.ItemRemoved), UpdateCounter);
        ListenWhileShown(Inbox, nameof(Inbox.ItemWatched), UpdateCounter);
        // The events only report changes, so the count at opening has to be read here.
        UpdateCounter();
    }

    public void OnHide() => EndListeningWhileShown();

    public void SetSelected(bool enable) => _animator.SetBool("highlight", enable);

    public void Blink() => _animator.SetTrigger("blink");

    private void UpdateCounter() => _counter.SetCount(Inbox.GetNewItemsCount(isShop: true));
}
