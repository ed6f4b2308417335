using Murvel.Model.Core;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Company;

/// <summary>When each letter arrives, which have been read, and of which travelling trader the player has been told.</summary>
public sealed class DovecoteModel
{
    private readonly DovecoteData _data;
    private readonly Descriptions<DovecoteMessageDescription> _messages;
    private readonly World _world;

    public DovecoteModel(DovecoteData data, ResourceCollection resources, World world)
    {
        _data = data;
        _messages = world.References.DovecoteDescription.Messages;
        _world = world;
        foreach (string id in data.Messages.Keys.Where(id => !_messages.ContainsKey(id)).ToArray())
            data.Messages.Remove(id);
        foreach (string id in _messages.Keys)
            data.Messages.GetOrCreate(id);

        // Of several letters that name one resource, the last one has it.
        foreach (var message in _messages.Values.Reverse().DistinctBy(message => message.ResourceId))
        {
            if (resources.TryGetValue(message.ResourceId, out var resource))
                resource.AmountChanged += (_, _, ts) => ScheduleMessage(message.Id, ts, forceShow: false);
        }
    }

    public event Action? OnChange;

    private double Now => _world.TsNow.Now;

    /// <param name="forceShow">Without it, a letter whose time has passed counts as read.</param>
    public void ScheduleMessage(string id, double ts, bool forceShow)
    {
        if (!_data.Messages.TryGetValue(id, out var message))
            return;

        message.ShowTs = ts;
        message.IsShown = ts < Now && !forceShow;
        OnChange?.Invoke();
    }

    public bool IsActiveMessage(DovecoteMessageData message) => !message.IsShown && message.ShowTs != 0 && message.ShowTs <= Now;

    /// <summary>The letters that wait to be read.</summary>
    public int GetMessagesCount()
    {
        // Without LINQ, also below: the dovecote asks every second.
        var count = 0;
        foreach (var message in _data.Messages.Values)
            count += IsActiveMessage(message) ? 1 : 0;
        return count;
    }

    /// <summary>The letters that are on their way.</summary>
    public int GetScheduledMessagesCount()
    {
        var count = 0;
        foreach (var message in _data.Messages.Values)
            count += message.ShowTs > Now ? 1 : 0;
        return count;
    }

    /// <summary>Hands out the oldest waiting letter, which then counts as read.</summary>
    public DovecoteMessageDescription? PopMessage()
    {
        if (_data.Messages.Keys.Where(id => IsActiveMessage(_data.Messages[id])).MinBy(id => _data.Messages[id].ShowTs) is not { } oldest)
            return null;

        _data.Messages[oldest].IsShown = true;
        return _messages[oldest];
    }

    public void SetLastTraderTs(double ts) => _data.LastTraderTs = ts;

    /// <param name="ts">When the trader's visit began.</param>
    public bool TraderIsNotified(double ts) => ts <= _data.LastTraderTs;
}
