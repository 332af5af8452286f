/*
 * Asks for the password of a visitor's beach, and shows the New Year place once everything has
 * been collected.
 */
namespace Pelmora.Stage;

/// <summary>Public places and the ways to them.</summary>
internal sealed class LocationSamples : Samples
{
    protected override Sample[] Windows =>
    [
        Window<PasswordLocation>(
            window => (window.locationName, window.locationID, window.locationType) = ("Beach", "Beach_" + Mira, "location")),
    ];

    protected override Sample[] Places =>
    [
        new("NewYear.mended", stage =>
        {
            // The count has to stand before Travel, as the place is entered with it, and goes back
            // to 0 so that the plain New Year place isn't changed.
            GameManager.initializationData["collectedNYEvent"] = 9;
            stage.Travel("NewYear");
            GameManager.initializationData["collectedNYEvent"] = 0;
        }),
    ];
}
