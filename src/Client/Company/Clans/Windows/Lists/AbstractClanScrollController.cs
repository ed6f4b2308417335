/*
 * Switches between three panels, for loading, an empty list and a filled one, around an adapter
 * that holds the rows. Init links the adapter's OnSelectEvent to this class's own, so it has to
 * run before SetModels for listeners to hear of the choice.
 */
using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Company;

/// <summary>A list, or what stands in for it while it is empty or on its way.</summary>
public abstract class AbstractClanScrollController<TList, TRow, TModel> : ControllerBase, IAsyncView
    where TList : AbstractClanScrollListAdapter<TRow, TModel>
    where TRow : AbstractClanListItemController<TModel>
    where TModel : class
{
    [Authored] private SceneObject _emptyPanel;
    [Authored] private SceneObject _contentPanel;
    [Authored] private SceneObject _loadingPanel;
    [Authored] private TList _osa;

    public event Action<TModel?>? OnSelectEvent;

    protected TList List => _osa;

    public void Init(GameManager manager)
    {
        _osa.Init(manager);
        Listen(_osa, nameof(_osa.OnSelectEvent), (TModel? model) => OnSelectEvent?.Invoke(model));
    }

    public void SetModels(IReadOnlyList<TModel> models)
    {
        // Loading ends before the rows are set, so listeners of OnSelectEvent run with the right
        // panel up.
        Show(models.Count, isLoading: false);
        _osa.SetModels(models);
    }

    /// <summary>Keys go on from the row that is chosen.</summary>
    public void Focus() => _osa.Focus();

    /// <summary>
    /// The adapter keeps its models during loading, so false brings back the former list, or the
    /// empty panel if it has no rows.
    /// </summary>
    public void SetContentLoading(bool isLoading) => Show(_osa.Models.Count, isLoading);

    private void Show(int count, bool isLoading)
    {
        _loadingPanel.SetActive(isLoading);
        _contentPanel.SetActive(!isLoading && count > 0);
        _emptyPanel.SetActive(!isLoading && count == 0);
    }
}
