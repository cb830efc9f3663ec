using Tarvik.Engine;

namespace Tarvik;

/// <summary>A button whose label comes and goes with it.</summary>
public sealed class IconButton : Component
{
    public required Label label;

    private Picture? image;
    private Sprite? defaultSprite;

    /// <summary>A label that was hidden from the start stays so.</summary>
    private bool isDisabled;

    protected override void Awake()
    {
        image = Object.GetComponent<Picture>();
        defaultSprite = image?.Sprite;
        isDisabled = !label.Object.IsActive;
    }

    protected override void OnEnable()
    {
        if (!isDisabled) label.Object.SetActive(true);
    }

    protected override void OnDisable()
    {
        if (isDisabled) return;
        label.Object.SetActive(false);
        if (image != null) image.Sprite = defaultSprite;
    }
}
