using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>A titled grid of reward cells that is only there while it has any.</summary>
public sealed class RewardSection : ControllerBase
{
    [Authored] private RewardItemController _template;
    [Authored] private SceneObject _itemsRoot;

    private InstantiableUiList<RewardItemController> _cells = null!;

    public void Init(GameManager manager) => _cells = new(_template, _itemsRoot, manager);

    public void Show(IReadOnlyList<Action<RewardItemController>> entries)
    {
        Owner.SetActive(entries.Count > 0);
        _cells.Fill(entries, static (cell, setup) => setup(cell));
    }
}
