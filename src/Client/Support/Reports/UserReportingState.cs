/*
 * UserReportingScript works these out from its fields on each read, testing for an upload first.
 */
using Murvel.Platform.Behaviors.Flow;

namespace Murvel.Client.Support;

public enum UserReportingState
{
    Idle,
    CreatingUserReport,
    ShowingForm,
    SubmittingForm,
}
