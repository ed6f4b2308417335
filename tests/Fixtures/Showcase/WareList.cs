/*
 * Rows are reused for different wares, so each is bound to a ware when it is filled and released
 * before it is recycled. A row's choice is passed on through the list's own `Chosen`.
 */
using Murvel.Platform.Ui;

namespace Murvel.Fixtures.Showcase;

public sealed class WareList : RecyclingList<WareList.Row>
{
    private IReadOnlyList<Ware> _wares = [];

    public event Action<Ware>? Chosen;

    public void Show(IReadOnlyList<Ware> wares)
    {
        _wares = wares;
        // The new wares must be in place first, because rows look them up by index.
        ResetItems(wares.Count);
    }

    protected override void UpdateViewsHolder(Row holder)
    {
        holder.View.Show(_wares[holder.ItemIndex]);
        holder.View.Chosen += Choose;
    }

    /// <summary>
    /// Otherwise a reused row would report one press several times.
    /// </summary>
    protected override void OnBeforeRecycleOrDisableViewsHolder(Row holder, int newItemIndex) => holder.View.Chosen -= Choose;

    private void Choose(Ware ware) => Chosen?.Invoke(ware);

    public sealed class Row : ViewsHolder
    {
        public WareView View { get; private set; } = null!;

        protected override void CollectViews() => View = Root.Owner.Get<WareView>()!;
    }
}
