/*
 * Shows what the event collects by putting one of three template sprites into the image; a type
 * other than OneColorEraser and Bomb gets the red one, so the image is still set.
 */
namespace Brindlecourt;

/// <summary>The stall that shows what a ranking event collects.</summary>
public sealed class RankingEventImage : Behaviour
{
    [FromTemplate] private Image _image = null!;
    [FromTemplate] private Sprite _red = null!;
    [FromTemplate] private Sprite _bomb = null!;
    [FromTemplate] private Sprite _oneColorEraser = null!;

    public void UpdateEventImage(RankingEventMasterInfo.ImageType imageType) => _image.Sprite = imageType switch
    {
        RankingEventMasterInfo.ImageType.OneColorEraser => _oneColorEraser,
        RankingEventMasterInfo.ImageType.Bomb => _bomb,
        _ => _red,
    };
}
