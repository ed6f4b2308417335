/*
 * Copies the number at the given index into storeResult. The count is read at each check, so an
 * empty list yields nothing.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Goes through a list of whole numbers.</summary>
public sealed class BrkEnumerateIntList : BrkEnumerator
{
    public SharedIntList intList = new();
    public SharedInt storeResult = new();

    protected override bool CanEnumerate(int index) => index < intList.Value.Count;

    protected override void Enumerate(int index) => storeResult.Value = intList.Value[index];
}
