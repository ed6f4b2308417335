using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Core;
using Murvel.Model.Story;
using Murvel.Platform.Diagnostics;
using Murvel.Platform.Stages;

namespace Murvel.Client.Support;

/// <summary>Something that the game may remind an absent player of.</summary>
/// <param name="id">Also that of its record in the design data, if it has one.</param>
/// <param name="titleKey">A term, as the text.</param>
public abstract class Notification(string id, GameManager manager, string titleKey, string textKey)
{
    public string Id => id;

    protected GameManager Manager => manager;

    protected Player Player => manager.Player!;

    /// <summary>Server time, in seconds.</summary>
    protected double Now => manager.TsNow.Now;

    public virtual string GetTitle() => titleKey.ToLocalized();

    public virtual string GetText() => textKey.ToLocalized(Player.Name);

    /// <summary>Whether there is something to announce, as things are now.</summary>
    public bool Check()
    {
        if (!IsEnabledByDescription())
            return false;
        return Has(GetTitle(), "title") && Has(GetText(), "text") && OnCheck();
    }

    /// <summary>From now on.</summary>
    public abstract TimeSpan GetDelay();

    protected abstract bool OnCheck();

    protected string Format(params object[] values) => textKey.ToLocalized(values);

    private bool Has(string value, string name)
    {
        if (value.Length > 0)
            return true;
        manager.Stage.Log.Error($"Notification {id}: {name} is null or empty");
        return false;
    }

    private bool IsEnabledByDescription() => !manager.References!.PushNotifications.TryGetValue(id, out var description)
        || (description.Enable && Player.BattlepassLevel >= description.LocalPushAllowedByBpLevel);
}
