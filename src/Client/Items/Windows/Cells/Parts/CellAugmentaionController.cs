/*
 * Shows one icon for each workbench building, from a pool of copies that grows on demand and is
 * reused by later calls.
 */
using Murvel.Client.Core;
using Murvel.Model.Home;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The icons of the workbenches that an augmentation fits.</summary>
public sealed class CellAugmentaionController : ControllerBase
{
    [Authored] private Image _itemPrefab;

    private readonly List<Image> _items = [];

    public void Setup(AugmentationDescription? augmentation)
    {
        Owner.SetActive(augmentation is not null);
        var buildings = augmentation?.WorkbenchBuildings ?? [];
        // After three buildings, a call with one copies nothing and gives the second and third
        // icon null.
        while (_items.Count < buildings.Count)
            _items.Add(_itemPrefab.Owner.Copy(Owner).Get<Image>()!);
        for (var i = 0; i < _items.Count; i++)
            _items[i].ShowSprite(i < buildings.Count ? buildings[i].WorkbenchTypeIcon : null);
    }
}
