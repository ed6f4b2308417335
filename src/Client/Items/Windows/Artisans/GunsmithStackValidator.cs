using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Accepts what may go into the gunsmith's cell for the price, or into that for the item.</summary>
public sealed class GunsmithStackValidator(GunsmithModel model, bool isPrice) : IStackValidator
{
    public bool IsStackValid(IInventoryStack? stack) => stack is null || model.CanDrop(stack, isPrice);
}
