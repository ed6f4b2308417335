/*
 * Gives each phase its own bit, so one value can combine several.
 */
namespace Murvel.Model.Core;

[Flags]
public enum DayNightState
{
    Day = 1,
    Night = 2,
    Morning = 4,
    Evening = 8,
}
