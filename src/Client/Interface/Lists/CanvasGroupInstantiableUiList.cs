using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A list whose hidden items are only transparent, so that their routines go on.</summary>
/// <param name="ignoreLayoutWhenHidden">Hidden items give up their room.</param>
public sealed class CanvasGroupInstantiableUiList<T>(T prefab, SceneObject itemsRoot, GameManager manager, bool ignoreLayoutWhenHidden)
    : InstantiableUiList<T>(prefab, itemsRoot, manager) where T : Component, IInstantiableUiElement
{
    protected override void SetItemVisible(T item, bool visible)
    {
        item.Owner.SetActive(true);
        var group = item.Get<CanvasGroup>() ?? item.Owner.Add<CanvasGroup>();
        (group.Alpha, group.Interactable, group.BlocksInput) = (visible ? 1 : 0, visible, visible);
        if (ignoreLayoutWhenHidden)
            (item.Get<LayoutElement>() ?? item.Owner.Add<LayoutElement>()).Ignored = !visible;
    }
}
