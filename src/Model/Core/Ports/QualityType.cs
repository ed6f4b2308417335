/*
 * Orders drawing quality from Low, the default value of zero, up to Ultra.
 */
namespace Murvel.Model.Core;

public enum QualityType
{
    Low,
    Medium,
    High,
    Ultra,
}
