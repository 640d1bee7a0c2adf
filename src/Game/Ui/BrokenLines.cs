namespace Torvik.Ui;

public static class BrokenLines
{
    /// <summary>
    /// Shows a text in one line, or in several lines if it would be too wide. The objects round it close up.
    /// </summary>
    public static void Write(this Label label, string text, float widest)
    {
        label.IsWrapping = false;
        label.Text = text;
        label.IsWrapping = label.PreferredSize.X > widest;
        label.Rect.Minimum = new Vector2(label.IsWrapping ? label.SizeWithin(widest).X : 0, 0);
    }
}
