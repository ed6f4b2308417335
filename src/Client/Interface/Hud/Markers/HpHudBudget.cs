using Murvel.Client.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Lends the floating numbers of one template, no more than a dozen at a time.</summary>
public sealed class HpHudBudget(string address)
{
    public const int MaxItems = 12;

    public int CurrentItems { get; internal set; }

    /// <summary>Makes them all before the first fight.</summary>
    public void WarmUp(ObjectsCacheManager cache, SceneObject parent)
    {
        var numbers = Enumerable.Range(0, MaxItems).Select(_ => cache.TakeByPath<UiHpHudController>(address, parent)).ToList();
        foreach (var number in numbers.OfType<UiHpHudController>())
            cache.Release(number);
    }

    public void TryShow(GameManager manager, SceneObject parent, in HpHudParams change)
    {
        if (CurrentItems < MaxItems)
            manager.CacheManager.TakeByPath<UiHpHudController>(address, parent)?.Show(manager, change, this);
    }
}
