namespace Murvel.Platform.Behaviors;

/// <summary>Marks where a tree begins. Nothing runs it.</summary>
public sealed class EntryTask : ParentTask;
