using Murvel.Model.Items;

namespace Murvel.Client.Items;

/// <summary>Accepts what may go into one of a jeweler's cells.</summary>
public sealed class JewelerStackValidator(JewelerModel model, IInventoryCell targetCell) : IStackValidator
{
    public bool IsStackValid(IInventoryStack? stack) => stack is null || model.CanDrop(stack, targetCell);
}
