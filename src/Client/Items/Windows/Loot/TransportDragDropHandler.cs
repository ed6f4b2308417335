using Murvel.Client.Core;
using Murvel.Model.Places;

namespace Murvel.Client.Items;

/// <summary>Between the backpack and a mount's bags; a double click moves a stack across.</summary>
public sealed class TransportDragDropHandler(GameManager manager, TransportModel model)
    : InventoryDragDropHandler(manager, model.Inventories, useDoubleClick: true);
