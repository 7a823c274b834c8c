/*
 * Fills a list row that can be given to one notice after another. UpdateCell writes the texts,
 * hides the parts for which the notice has no data, and then takes the picture from the cache or
 * asks the downloader for it. The row's index doubles as the download id, by which a late answer
 * is matched to the row.
 */
using NoticeData = Brindlecourt.ApiSchema.Definition.NoticeData;

namespace Brindlecourt;

/// <summary>A notice in the list, as high as its picture and its words.</summary>
public sealed class NoticeCell : Behaviour
{
    [FromTemplate] private Label _title = null!;
    [FromTemplate] private Label _body = null!;
    [FromTemplate] private Label _time = null!;
    [FromTemplate] private Image _image = null!;
    [FromTemplate] private SceneObject _new = null!;
    [FromTemplate] private Animator _loadingAnimator = null!;
    [FromTemplate] private Button _detailButton = null!;

    /// <summary>
    /// Before the first UpdateCell it is -1, which no row index equals.
    /// </summary>
    private int _cellIndex = -1;

    public Action? OnDetailClicked { get; set; }

    protected override void OnCreate() => _detailButton.AddSafeClickEvent(() => OnDetailClicked?.Invoke());

    public void UpdateCell(int cellIndex, NoticeData notice, bool isNew, NoticeImageDownloader downloader)
    {
        _cellIndex = cellIndex;
        _title.Text = notice.title ?? "";
        _body.Text = notice.body ?? "";
        _time.Text = DateUtility.FormatDefaultString(notice.delivered_at);
        _new.SetActive(isNew);
        _body.Object.SetActive(_body.Text.Length > 0);
        _detailButton.Object.SetActive(!string.IsNullOrEmpty(notice.link_url));
        UpdateImage(notice, downloader);
    }

    private void UpdateImage(NoticeData notice, NoticeImageDownloader downloader)
    {
        _image.Object.SetActive(!string.IsNullOrEmpty(notice.image_url));
        if (string.IsNullOrEmpty(notice.image_url))
        {
            return;
        }

        // The size given by the notice keeps the place while the picture loads; the sprite's own
        // size replaces it later. With words 600 wide, 1200 by 800 becomes 600 by 400, and 300 by
        // 200 stays as it is.
        ResizeImage(new Vector2(notice.image_width, notice.image_height));
        UpdateImage(NoticeImageDownloader.LoadCachedImage(notice.image_url));
        if (_image.Sprite is null)
        {
            downloader.Download(_cellIndex, notice.image_url, OnDownloadFinished);
        }
    }

    private void UpdateImage(Sprite? sprite)
    {
        _image.Sprite = sprite;
        // Without a sprite the image is transparent but keeps its area, and the loading animation
        // runs.
        _image.Alpha = sprite is null ? 0f : 1f;
        _loadingAnimator.Object.SetActive(sprite is null);
        if (sprite is not null)
        {
            ResizeImage(sprite.Size);
        }
    }

    /// <summary>A picture that is wider than the words shrinks to their width.</summary>
    private void ResizeImage(Vector2 size) => _image.Object.Area!.Size = size * Math.Min(1f, _body.Object.Area!.Size.X / Math.Max(size.X, 1f));

    private void OnDownloadFinished(int downloadId, Sprite? sprite)
    {
        // Meanwhile the row may have been given to another notice.
        if (downloadId == _cellIndex && Object.IsActive)
        {
            UpdateImage(sprite);
        }
    }
}
