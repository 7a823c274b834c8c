namespace Brindlecourt;

/// <summary>Lets animations and templates play effects: what they call reaches the nearest one above them.</summary>
public sealed class SEPlayAssistant : Behaviour
{
    [FromTemplate] private AssetReference? _audio;
    [FromTemplate] private bool _disableSE;

    /// <param name="audioName">Counts only where the template names no effect.</param>
    public void Play(string audioName)
    {
        if (_disableSE)
        {
            return;
        }

        if (_audio is not null)
        {
            SEManager.Instance?.Play(_audio);
        }
        else if (audioName.Length > 0)
        {
            SEManager.Instance?.Play(AssetAddressUtility.SeNameToAddress(audioName));
        }
    }
}
