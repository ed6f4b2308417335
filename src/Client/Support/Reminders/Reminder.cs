namespace Murvel.Client.Support;

/// <param name="Delay">From now on.</param>
public sealed record Reminder(TimeSpan Delay, string Title, string Text);
