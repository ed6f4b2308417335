/*
 * Ranks the qualities upwards from Low, 0, to Ultra, 3.
 */
namespace Murvel.Model.Ports;

public enum QualityType
{
    Low,
    Medium,
    High,
    Ultra,
}
