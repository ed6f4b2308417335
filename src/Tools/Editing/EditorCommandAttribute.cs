namespace Murvel.Tools.Editing;

/// <summary>Marks a method of a component that the editor offers as a button.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class EditorCommandAttribute : Attribute;
