namespace Murvel.Platform.Templates;

/// <summary>Marks a public field or property as run-time state: templates can't set it, and copies don't receive it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotAuthoredAttribute : Attribute;
