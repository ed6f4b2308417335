/*
 * Copies the text at the given index into storeResult. The end is found by the list's present
 * count, so texts added during the run are reached too.
 */
using Murvel.Platform.Behaviors;

namespace Murvel.Client.Characters;

/// <summary>Goes through a list of texts.</summary>
public sealed class BrkEnumerateStringList : BrkEnumerator
{
    public SharedStringList stringList = new();
    public SharedString storeResult = new();

    protected override bool CanEnumerate(int index) => index < stringList.Value.Count;

    protected override void Enumerate(int index) => storeResult.Value = stringList.Value[index];
}
