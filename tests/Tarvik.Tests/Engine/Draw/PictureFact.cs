using Tarvik.Engine;

namespace Tarvik.Tests.Draw;

/// <summary>A test that looks at pictures; left out, with a note, on machines that cannot make any.</summary>
public sealed class PictureFactAttribute : FactAttribute
{
    public PictureFactAttribute() => Skip = PictureMaker.WhyNot;
}

public sealed class PictureTheoryAttribute : TheoryAttribute
{
    public PictureTheoryAttribute() => Skip = PictureMaker.WhyNot;
}
