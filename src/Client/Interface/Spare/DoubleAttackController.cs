namespace Murvel.Client.Interface;

/// <summary>A second attack button, for the other hand.</summary>
public sealed class DoubleAttackController : AttackController;
