/*
 * Shows a sequence of properties as rows, each filled by the caller's setup, and switches its own
 * object by whether there are any; callers may read that state afterwards.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Home;

/// <summary>A group of properties. It takes no room while it has none.</summary>
public sealed class PropertyListController : ControllerBase
{
    [Authored] private DescriptionItemController _descriptionPrefab;

    private InstantiableUiList<DescriptionItemController>? _items;

    public void Show(GameManager manager, IEnumerable<TooltipProperty> rows, Action<DescriptionItemController, TooltipProperty> setup)
    {
        // Listed once, because both the rows and the count need it.
        var all = rows.ToList();
        (_items ??= new(_descriptionPrefab, Owner, manager)).Fill(all, setup);
        Owner.SetActive(all.Count > 0);
    }
}
