using Device;

namespace Torvik.Privacy;

/// <summary>Arranges the page with the questions on the screen.</summary>
public interface IQuestionsPlace
{
    void Lay(PrivacyLayout layout);
}
