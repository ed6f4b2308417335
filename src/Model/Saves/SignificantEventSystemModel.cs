using System.Globalization;

namespace Murvel.Model.Saves;

/// <summary>The log of events that the server wants to see once; what it has processed is dropped.</summary>
public sealed class SignificantEventSystemModel(SignificantEventSystemData data)
{
    public void EventProcessed(int eventProcessed)
    {
        var processed = data.EventsPacked.TakeWhile(packed => IndexOf(packed) <= eventProcessed).Count();
        data.EventsPacked.RemoveRange(0, processed);
    }

    /// <summary>A packed event is its fields joined by commas, the index first. A damaged one goes with the next that is processed.</summary>
    private static int IndexOf(string packed) =>
        int.TryParse(packed.Split(',', 2)[0], CultureInfo.InvariantCulture, out var index) ? index : 0;
}
