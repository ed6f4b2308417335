using Murvel.Client.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;

namespace Murvel.Client.Shop;

/// <summary>
/// Something that a card or a window shows of its pack, and keeps up to date from <see cref="Setup"/> to <see cref="OnHide"/>. A
/// template gives it the id "parts", and its host does the rest.
/// </summary>
public abstract class ShopV2PackPart : ControllerBase
{
    // Not those of the base: a mark that has switched itself off still has to hear when it is wanted again.
    private readonly Subscriptions _following = new();

    protected GameManager Manager { get; private set; } = null!;

    protected ShopV2PackModel? Pack { get; private set; }

    public virtual void Init(GameManager manager) => Manager = manager;

    public void Setup(ShopV2PackModel pack)
    {
        OnHide();
        Pack = pack;
        _following.Add(pack, nameof(pack.OnCooldown), Refresh);
        _following.Add(pack, nameof(pack.OnAvailabilityChanged), Refresh);
        _following.Add(pack, nameof(pack.OnOfferUpdate), Refresh);
        _following.Add(pack, nameof(pack.OnSold), (ShopV2PackModel _) => Refresh());
        Show(pack);
    }

    public virtual void OnHide()
    {
        _following.End();
        Pack = null;
    }

    protected abstract void Show(ShopV2PackModel pack);

    protected override void OnDestroy() => _following.End();

    private void Refresh()
    {
        if (Pack is not null)
            Show(Pack);
    }
}
