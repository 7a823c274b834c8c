namespace Brindlecourt;

/// <summary>Plays the sounds that a room's animations call for, as far as they have been downloaded.</summary>
public sealed class RoomObjectSEPlayAssistant : Behaviour
{
    public void Play(string audioName)
    {
        var address = AssetAddressUtility.SeNameToAddress(audioName);
        if (audioName.Length > 0 && AssetAddressUtility.IsDownloaded(address))
        {
            SEManager.Instance?.Play(address);
        }
    }
}
